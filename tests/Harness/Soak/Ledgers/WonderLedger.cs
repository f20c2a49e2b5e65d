/*
 * Writes the player's wonder titles and his count of killed monsters, from the client's user and
 * from the server's world and profile.
 */
using Zund.LocalServer.Wonders;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class WonderLedger : Ledger
{
    /// <summary>
    /// Titles are joined unsorted on both sides, so their order has to agree as well.
    /// </summary>
    public override Entries OfClient() =>
        new()
        {
            ["titles"] = string.Join(' ', Client.User.MyWonderTitles),
            ["monsters killed"] = $"{Client.TotalMonstersKilled}",
        };

    public override Entries OfServer(Player player) =>
        new()
        {
            ["titles"] = string.Join(' ', player.World.TitlesOf(player.Id)),
            ["monsters killed"] = $"{player.Profile.MonstersKilled}",
        };
}
