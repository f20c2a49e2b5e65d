namespace Zund.LocalServer.Reports;

/// <summary>The reports that have been filed for a player.</summary>
public sealed class ReportsArea : Area
{
    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.getReports", request => new { reports = request.Player.PeekAll<Report>() });
        on.Route("city.messagesHandler.readReport", Read);
        on.Migration(
            "arenaBonusesAsFractions",
            world => world.Players.SelectMany(player => player.FindAll<Report>()).ToList().ForEach(RateAsFractions)
        );
    }

    public override void LoggedIn(Player player) => player.PushUnreadCounts();

    /// <summary>Ids that the player does not have are passed over: their reports may just have made room for newer ones.</summary>
    public static void Delete(Player player, IEnumerable<int> ids)
    {
        foreach (var id in ids.Where(id => player.Peek<Report>(id) != null))
            player.Remove<Report>(id);
        player.PushUnreadCounts();
    }

    // Battles used to be filed with percentages. A bonus in the arena is at least one percent, and far below a hundred.
    private static void RateAsFractions(Report report)
    {
        if (report.Type != "attack" || report.Details["battleAt"]?.To<Tile>() is not { IsInArena: true })
            return;
        foreach (var side in (string[])["attacker", "defender"])
        {
            var bonuses = report.Details[side]?["bonuses"]?.AsObject() ?? [];
            foreach (var (type, percent) in bonuses.Where(bonus => (float)bonus.Value! >= 1).ToList())
                bonuses[type] = (float)percent! / 100;
        }
    }

    private static void Read(Request request)
    {
        var (player, id) = (request.Player, request.Int("reportId"));
        var report = player.Peek<Report>(id) ?? throw Refuse(InvalidRequest);
        player.Set(report with { Read = true }, id);
        player.PushUnreadCounts();
    }
}
