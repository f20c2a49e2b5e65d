/*
 * Files three reports, then reads and deletes some by request, and checks that the unread count
 * last pushed agrees with the list the server returns.
 */
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Tests;

public sealed class ReportTests : IDisposable
{
    private const string Read = "city.messagesHandler.readReport";
    private const string Delete = "city.messagesHandler.deleteMessages";

    private readonly TestGame _game = new();

    private int Unread => (int)_game.LastPush("onRefreshUnreadMessages")["unreadReports"]!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Reading_and_deleting_keep_the_count()
    {
        foreach (var amount in Enumerable.Range(1, 3))
            _game.With(player => player.FileReport("staminaRefund", new { amount }));

        _game.Ask(Read, new { reportId = 2 });
        // Reading the same report again must not lower the count twice: 3 becomes 2, not 1.
        _game.Ask(Read, new { reportId = 2 });
        Assert.Equal(2, Unread);
        _game.Refused(Read, new { reportId = 9 });
        _game.Refused(Delete, new { ids = "1", type = "report" });

        // The doubled 1 counts once and the unknown 9 is passed over. Report 2 is already read, so
        // only report 3 stays unread.
        _game.Ask(Delete, new { ids = (int[])[1, 1, 9], type = "report" });
        Assert.Equal(1, Unread);
        Assert.Equal(
            [(2, true), (3, false)],
            _game.Ask("city.cityHandler.getReports")["reports"]!
                .AsArray()
                .Select(report => ((int)report!["id"]!, (bool?)report["read"] ?? false))
        );
    }
}
