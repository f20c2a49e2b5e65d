namespace Zund.LocalServer.Reports;

/// <summary>The reports that have been filed for a player.</summary>
public sealed class ReportsArea : Area
{
    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.getReports", request => new { reports = request.Player.PeekAll<Report>() });
        on.Route("city.messagesHandler.readReport", Read);
    }

    public override void LoggedIn(Player player) => player.PushUnreadCounts();

    /// <summary>Ids that the player does not have are passed over: their reports may just have made room for newer ones.</summary>
    public static void Delete(Player player, IEnumerable<int> ids)
    {
        foreach (var id in ids.Where(id => player.Peek<Report>(id) != null))
            player.Remove<Report>(id);
        player.PushUnreadCounts();
    }

    private static void Read(Request request)
    {
        var (player, id) = (request.Player, request.Int("reportId"));
        var report = player.Peek<Report>(id) ?? throw Refuse(InvalidRequest);
        player.Set(report with { Read = true }, id);
        player.PushUnreadCounts();
    }
}
