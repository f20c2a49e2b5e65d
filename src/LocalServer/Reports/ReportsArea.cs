namespace Zund.LocalServer.Reports;

/// <summary>The reports that have been filed for a player.</summary>
public sealed class ReportsArea : Area
{
    // TODO(reports): mark reports read and delete them, each followed by PushUnreadCounts
    public override void Register(Registry on) =>
        on.Route("city.cityHandler.getReports", request => new { reports = request.Player.PeekAll<Report>() });

    public override void LoggedIn(Player player) => player.PushUnreadCounts();
}
