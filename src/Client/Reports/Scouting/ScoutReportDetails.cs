/*
 * Fills the scouting view from one report. SetupScoutVisuals serves reports from the kingdom and
 * SetupScoutVisualsBattleRoyale those from the arena; both start with Begin, which clears the
 * view, writes the opening lines and says whether there are findings. What follows depends on the
 * kind of target, on the player's scouting research and on whether the report holds estimates or
 * exact numbers. The view is reused, so whatever a report may leave unset has to be reset in
 * Begin.
 */
namespace tovo.Reports;

public sealed partial class ScoutReportDetails : ReportModule
{
    /// <summary>
    /// At research level 5 the leader's card stays hidden, at 6 it appears. The arena does not ask
    /// for a level.
    /// </summary>
    private const int SeesLeaderFrom = 6;
    /// <summary>
    /// Below this level reinforcements and rallies keep their rows but get a general icon in place
    /// of the tier's.
    /// </summary>
    private const int TellsTiersFrom = 10;
    private const string TroopIcon = "attack_icon";
    /// <summary>
    /// Marks a number as an estimate.
    /// </summary>
    private const string Roughly = "~ ";

    private Label infoLabelHeader = null!;
    private Label infoLabelContent = null!;
    private ReportTable resourceWidget = null!;
    private ReportTable totalTroopsWidget = null!;
    private ReportTable reinforcingTroopsWidget = null!;
    private ReportTable reinforcingPlayersWidget = null!;
    private ReportTable ralliedTroopsWidget = null!;
    private ReportTable injuredTroopsWidget = null!;
    private ReportTable healingTroopsWidget = null!;
    private ReportTable buildingsWidget = null!;
    private Node heroLevelWidget = null!;
    private Node _portrait = null!;
    private Image heroAvatarIcon = null!;
    private Label heroStatusLabel = null!;
    private Label heroNameLabel = null!;
    private Label heroLevelLabel = null!;

    /// <summary>
    /// Read when the report is shown, so an old report may show more once the research has
    /// advanced.
    /// </summary>
    private static int Skill => Game.Instance.Researches[(int)ResearchTypes.Type.Military_Scout].CurrentLevel;

    public void SetupScoutVisuals(ScoutReport report)
    {
        if (!Begin(report, inKingdom: true))
            return;
        if (Skill >= SeesLeaderFrom)
            ShowLeader(report);
        // Reinforcements are shown for wonders and players, own troops and buildings for gathering
        // places and players, and the remaining tables for players alone.
        if (report.TargetType != ReportTargetType.Gathering)
            ShowReinforcements(report);
        if (report.TargetType != ReportTargetType.Wonder)
        {
            ShowTroops(report.ScoutedTroops);
            ShowBuildings(report.Buildings);
        }
        if (report.TargetType != ReportTargetType.Player)
            return;
        resourceWidget.AddResources(report.ScoutedResources);
        ShowGroup(ralliedTroopsWidget, report.ScoutedRalliedTroops, Skill >= TellsTiersFrom);
        // The wounded and the healing show their tiers at any research level, unlike the rally
        // above.
        ShowGroup(injuredTroopsWidget, report.ScoutedInjuredTroops, withTiers: true);
        ShowGroup(healingTroopsWidget, report.ScoutedHealingTroops, withTiers: true);
    }

    public void SetupScoutVisualsBattleRoyale(ScoutReport report)
    {
        if (!Begin(report, inKingdom: false))
            return;
        var troops = report.ScoutedTroops;
        totalTroopsWidget.Heading.Term = "TotalTroopsScoutReport";
        // The arena shows the exact count. The parentheses end the null-conditional chain, so a
        // total is written even when the report has no troops.
        totalTroopsWidget.ShowTotal(Utils.FormatNumber((troops?.Number.secondNode).AsLong()));
        AddRows(totalTroopsWidget, ScoutReport.GetTroopsTypesArena(troops?.Details.total?.secondNode), withTiers: true);
        // ShowLeader turns the card on in any case, so a false result hides it again here.
        // SetupScoutVisuals leaves it up to say that there is no lord.
        heroLevelWidget.SetActive(ShowLeader(report));
    }

    /// <summary>
    /// The estimate goes first: an estimate of 500 is written as ~ 500, and the exact count is
    /// used, without the mark, when there is no estimate.
    /// </summary>
    private static string CountOf(DoubleNodes number) =>
        (number.firstNode != null ? Roughly : "")
        + Utils.FormatNumber((number.firstNode ?? number.secondNode).AsLong());

    /// <summary>
    /// With tiers the icon is derived from the troop's name, so a name of tier 3 gets
    /// 3_roman_small. This works for the names from GetTroopsTiers and GetTroopsTypesArena; those
    /// by kind are passed without tiers.
    /// </summary>
    private static void AddRows(
        ReportTable table,
        OrderedDictionary<string, string> counts,
        bool withTiers,
        string prefix = ""
    )
    {
        foreach (var (name, count) in counts)
            table.AddRow(
                name,
                prefix + count,
                withTiers ? $"{TroopTypes.GetTierFromName(name)}_roman_small" : TroopIcon
            );
    }

    /// <summary>
    /// A missing group leaves its table as Begin cleared it.
    /// </summary>
    private static void ShowGroup(ReportTable table, AditionalTroops? group, bool withTiers)
    {
        if (group == null)
            return;
        table.ShowTotal(CountOf(group.Number));
        // Prefers the estimated table, the same choice that CountOf makes for the total.
        AddRows(table, ScoutReport.GetTroopsTiers(group.Details.estimated ?? group.Details.total), withTiers);
    }

    /// <summary>Clears away the last report and writes the opening lines. False if there are no findings to show.</summary>
    private bool Begin(ScoutReport report, bool inKingdom)
    {
        // Hidden tables are included, or they could keep rows of the last report. ToList fixes the
        // set before Clear touches any of them.
        foreach (var table in Node.GetAllInChildren<ReportTable>(includeInactive: true).ToList())
            table.Clear();
        heroLevelWidget.SetActive(false);
        // Goes in front of both text keys. With antiscout, a player scouted at a gathering place
        // gets AntiScoutTile; the scout himself, and players scouted elsewhere, get AntiScout, as
        // in AntiScoutScoutReturnedSubTitle.
        var prefix =
            !report.IsAntiscout ? ""
            : !report.IScouted && report.TargetType == ReportTargetType.Gathering ? "AntiScoutTile"
            : "AntiScout";
        // The other party is the target when the reader sent the scout, and the scout when the
        // reader was the one visited.
        var (header, content, other) = report.IScouted
            ? (
                "ScoutReturnedSubTitle",
                "ScoutReturnedInformation",
                DisplayName.Join(report.ScoutedAllianceAcronym, ReportTexts.TargetOf(report, inKingdom))
            )
            : (
                "HaveBeenScoutedReportMessage",
                "HaveBeenScoutedReportTitle",
                DisplayName.Join(report.ScouterAllianceAcronym, report.ScouterUserName)
            );
        infoLabelHeader.Text = Localization.Get(prefix + header);
        infoLabelContent.Text = Localization.Get(prefix + content, ("PLAYER_NAME", other));
        // Findings go to the scout alone, and not when antiscout stopped him; on false both Setup
        // methods end here.
        return report is { IScouted: true, IsAntiscout: false };
    }

    private void ShowTroops(Troops? troops)
    {
        if (troops == null)
            return;
        // The estimated and exact tables may each be null, and so may the names.
        var (table, (estimated, total, names)) = (totalTroopsWidget, troops.Details);
        table.Heading.Term = troops.Number.firstNode != null ? "EstimatedTroopsScoutReport" : "TotalTroopsScoutReport";
        table.ShowTotal(CountOf(troops.Number));
        // An estimated set of tables is taken before an exact one, and its rows carry the mark.
        var (source, prefix) = (estimated ?? total, estimated != null ? Roughly : "");
        // The names come first, since a report that has them gives rows without counts. After them
        // a table by kind is preferred to one by tier, and just the latter can show tier icons.
        if (names != null)
            ScoutReport.GetTroopsNames(names).ForEach(name => table.AddRow(name, "", TroopIcon));
        else if ((estimated?.firstNode ?? total?.firstNode) != null)
            AddRows(table, ScoutReport.GetTroopsTypes(source!.firstNode), withTiers: false, prefix);
        else
            AddRows(table, ScoutReport.GetTroopsTiers(source?.secondNode), withTiers: true, prefix);
    }

    private void ShowReinforcements(ScoutReport report)
    {
        // Without reinforcements the table of players stays empty too.
        if (report.ScoutedReinforcedTroops is not { } troops)
            return;
        ShowGroup(reinforcingTroopsWidget, troops, Skill >= TellsTiersFrom);
        reinforcingPlayersWidget.ShowTotal(Utils.FormatNumber(report.ScoutedReinforcingPlayersCount));
        report.ScoutedReinforcingPlayers.ForEach(name => reinforcingPlayersWidget.AddRow(name, "", "reinforce_icon"));
    }

    /// <summary>The commander or, in a game that lords lead, the lord. False if there is neither.</summary>
    private bool ShowLeader(ScoutReport report)
    {
        // The id is looked up just when the level is not 0, as an absent commander would otherwise
        // be searched by a default id.
        var commander =
            report.DefenderCommanderLevel != 0
                ? Game.Instance.CommandersHandler.GetCommander(report.DefenderCommanderId)
                : null;
        // The presence of a hero level decides, not its value, so a lord at level 0 still counts.
        var hasLord = commander != null || report.HeroLevel != null;
        heroLevelWidget.SetActive(true);
        // With no leader the card keeps just its name label, which then says that there is no
        // lord. Setting both states matters because the card is reused.
        foreach (var detail in (Node[])[_portrait, heroLevelLabel, heroStatusLabel])
            detail.SetActive(hasLord);
        heroNameLabel.Text =
            commander?.Name
            ?? (hasLord ? Localization.Get("LordName", ("NAME", report.ScoutedUserName)) : Localization.Get("NoLord"));
        // The commander's level goes before the lord's. With neither, the label is hidden and its
        // text goes unseen.
        heroLevelLabel.Text = Localization.Fact(
            "Level",
            commander != null ? report.DefenderCommanderLevel : report.HeroLevel.AsUInt()
        );
        // The lord's portrait also stands in when a commander has no picture path.
        heroAvatarIcon.SpriteName = commander?.SmallImagePath ?? LordArt.PortraitOf(report.DefenderAvatarId.AsUInt());
        return hasLord;
    }

    private void ShowBuildings(JsonArray? buildings)
    {
        // Drops buildings below level 1 and types past the end of the name table, which the lookup
        // below could not index. Urban buildings come first, then the order is by type, with the
        // higher level first: type 3 at levels 2 and 5 lists level 5 before level 2.
        var rows =
            from building in buildings.Elements()
            let type = building.Int("type")
            let level = building.Int("level")
            where level >= 1 && type < BuildingsTypes.names.Length
            orderby BuildingsTypes.IsUrban(type) descending, type, level descending
            select (type, level);
        foreach (var (type, level) in rows)
            buildingsWidget.AddRow(BuildingsTypes.names[type], $"{level}", BuildingPicture.Of(type, level));
    }
}
