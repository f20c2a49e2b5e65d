/*
 * Opens the page for battles, monsters, forts, scouting and the arena's result. Each method first
 * calls Open, which swaps in the module, sets the headline and hides both map buttons; then it
 * brings back the buttons that suit the report, and last it hands the report to the module.
 * OfferMap must therefore come after Open, or its button would be hidden again.
 */
namespace tovo.Reports;

public sealed partial class UIReportDetails
{
    /// <summary>
    /// Built on first access and kept in the property's backing field, so later reports of the kind
    /// reuse the same module.
    /// </summary>
    private BattleReportDetails battleReport => field ??= Module<BattleReportDetails>();
    private MonsterReportDetails monsterReport => field ??= Module<MonsterReportDetails>();
    private FortReportDetails fortReport => field ??= Module<FortReportDetails>();
    private ScoutReportDetails scoutReport => field ??= Module<ScoutReportDetails>();
    private ArenaResultReportDetails arenaResultReport => field ??= Module<ArenaResultReportDetails>();

    public void ShowBattleReport(BattleReport report)
    {
        Open(report, battleReport, Headline.OfBattlePage(report, inKingdom: true));
        // The map button leads to the defender when Own finds an entry among the attackers, and to
        // the attacker otherwise.
        OfferMap(
            (report.AttackerMembers.Own() != null ? report.Defender : report.Attacker).Coordinates.AsGridPosition()
        );
        // The copy button gets the report's own position, which is stored apart from the map
        // button's target.
        battleReportCoords = report.Position;
        copyCoordonateButton.SetActive(true);
        battleReport.SetupBattleVisuals(report);
    }

    /// <summary>
    /// Leaves both map buttons as Open set them, hidden.
    /// </summary>
    public void ShowBattleReportBattleRoyale(BattleReport report)
    {
        Open(report, battleReport, Headline.OfBattlePage(report, inKingdom: false));
        battleReport.SetupBattleVisualsBattleRoyale(report);
    }

    public void ShowMonsterReport(MonsterReport report)
    {
        var headline = Headline.Of(report);
        var title = report.IsFirstKill
            ? headline.Subject
            : Localization.Get("MonsterReportTitleDynamic", ("MONSTER", report.MonsterName));
        Open(report, monsterReport, headline with { Subject = title });
        OfferMap(report.Location);
        monsterReport.Show(report);
    }

    public void ShowFortReport(FortReport report)
    {
        var fort = ("MONSTER_FORT", SpecialEventHandler.GetMonsterFortName(report.EventType));
        Open(
            report,
            fortReport,
            new(
                Localization.Get("MonsterRallyReportTitleDynamic", fort, ("LEVEL", report.FortLevel)),
                Localization.Get("MonsterRallyReportSubtitleDynamic", fort)
            )
        );
        OfferMap(report.BattleCoordinates.AsGridPosition());
        fortReport.Show(report);
    }

    public void ShowScoutReport(ScoutReport report)
    {
        OpenScout(report, inKingdom: true);
        scoutReport.SetupScoutVisuals(report);
    }

    public void ShowScoutReportBattleRoyale(ScoutReport report)
    {
        OpenScout(report, inKingdom: false);
        scoutReport.SetupScoutVisualsBattleRoyale(report);
    }

    public void ShowArenaResultReport(ArenaClosedReport report)
    {
        Open(report, arenaResultReport);
        arenaResultReport.Show(report);
    }

    private void OpenScout(ScoutReport report, bool inKingdom)
    {
        Open(report, scoutReport, Headline.OfScout(report, inKingdom));
        // When the player was the one scouted, the map button stays hidden.
        if (!report.IWasScouted)
            OfferMap(report.ScoutCoordinates);
    }
}
