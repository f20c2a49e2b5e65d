/*
 * Compares one number: the client's own count of unread reports against the server's stored
 * reports that are not yet read.
 */
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class ReportsLedger : Ledger
{
    private const string Unread = "unread reports";

    public override Entries OfClient() => new() { [Unread] = $"{Client.UnreadReports}" };

    public override Entries OfServer(Player player) =>
        new() { [Unread] = $"{player.PeekAll<LocalServer.Reports.Report>().Count(report => !report.Read)}" };
}
