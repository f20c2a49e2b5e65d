/*
 * Fills the battle page from a BattleReport through one of two entries, the second of them for
 * battle royale. Both begin with ShowOutcome, which sets the banner and the ribbon and hides or
 * empties the optional parts, and both stop there if it returns false. After that they turn on
 * just the parts their kind of battle needs, so one page can show report after report.
 */
namespace tovo.Reports;

public sealed partial class BattleReportDetails : ReportModule
{
    private Image battleBanner = null!;
    private Node _ribbon = null!;
    private Label battleStatusLabel = null!;
    private Node lostAllTroopsWidget = null!;
    private Node _sides = null!;
    private BattlePartyDetails attackerDetails = null!;
    private BattlePartyDetails defenderDetails = null!;
    private ResourcesResult resourceWidget = null!;
    private ReportTable itemsGainedWidget = null!;
    private Node bonusesWidget = null!;
    private Node BonusesGrid = null!;
    private Button battleDetailsButton = null!;

    public void SetupBattleVisuals(BattleReport report)
    {
        if (!ShowOutcome(report, isRally: report.IsRallyReport))
            return;
        // A rally report names the player's side in RallySide, other battles in battlePlayerSide.
        var side = report.IsRallyReport ? report.RallySide : report.battlePlayerSide;
        var wonder = report.TargetType == ReportTargetType.Wonder ? ReportTexts.WonderName(report.WonderType) : null;
        attackerDetails.Show(report.Attacker, isOwn: side == BattleSide.Attacker, inKingdom: true);
        defenderDetails.Show(report.Defender, isOwn: side == BattleSide.Defender, inKingdom: true, wonder);
        // ShowOutcome has hidden the resources; Show turns them on again by itself if the report
        // lists any.
        if (report.TargetType == ReportTargetType.Player)
            resourceWidget.Show(report.ResourcesResult, areLost: report.IsDefending);
        ShowItems("Items", report.IsDefending ? report.Defender : report.Attacker);
    }

    public void SetupBattleVisualsBattleRoyale(BattleReport report)
    {
        if (!ShowOutcome(report, isRally: false))
            return;
        // Here the attacker is known by the player's own entry among the attacking members.
        var wasAttacker = report.AttackerMembers.Own() != null;
        attackerDetails.Show(report.Attacker, isOwn: wasAttacker, inKingdom: false);
        defenderDetails.Show(report.Defender, isOwn: report.IsDefending, inKingdom: false);
        // The items are the attacker's whichever side the player was on; the heading alone
        // changes.
        ShowItems(
            wasAttacker ? "ArenaBattleReportLootedItemsAttacker" : "ArenaBattleReportLootedItemsDefender",
            report.Attacker
        );
        CompareBonuses(report);
        battleDetailsButton.SetActive(true);
        // The handler captures this report, so it has to be set on each call or the button would
        // open the details of an earlier battle.
        battleDetailsButton.Clicked.Set(() =>
            GameManager.Instance.uiScripts.rallyMembersInformationOverlay.DisplayRallyDetails(report)
        );
    }

    /// <summary>Clears away the last report. False if nobody has come back to tell more than the outcome.</summary>
    private bool ShowOutcome(BattleReport report, bool isRally)
    {
        // There are two pictures for three results: a draw gets the defeat banner, and its blue
        // ribbon sets it apart.
        battleBanner.SpriteName = report.IsWinner == BattleResult.Win ? "attackWon" : "attackDefeat";
        var outcome = ReportTexts.Outcome(report.IsWinner);
        battleStatusLabel.Text = isRally ? Localization.Fact("RallyMessage", outcome) : outcome;
        _ribbon.Background(
            report.IsWinner switch
            {
                BattleResult.Win => "ribbon_green",
                BattleResult.Draw => "ribbon_blue",
                _ => "ribbon_red",
            }
        );
        // The card for a lost army and the two sides exclude each other, and the return value
        // follows the same flag.
        lostAllTroopsWidget.SetActive(report.LostAllTroops);
        _sides.SetActive(!report.LostAllTroops);
        resourceWidget.SetActive(false);
        itemsGainedWidget.Clear();
        // CompareBonuses adds new rows on each call, so the old ones must go first or they would
        // pile up.
        BonusesGrid.DestroyChildren();
        bonusesWidget.SetActive(false);
        battleDetailsButton.SetActive(false);
        return !report.LostAllTroops;
    }

    private void ShowItems(string term, BattleParty gainer)
    {
        itemsGainedWidget.Heading.Term = term;
        itemsGainedWidget.AddItems(gainer.ItemsGained);
    }

    private void CompareBonuses(BattleReport report)
    {
        bonusesWidget.SetActive(true);
        // A bonus that a party lacks counts as zero, so both sides always have a figure to
        // compare. Each group ends with a gap.
        foreach (var group in BattleReport.GeneralBonuses)
        {
            foreach (var type in group.Select(type => (int)type))
                Node.With<UIBonusListing>()
                    .In(BonusesGrid)
                    .Set(
                        Bonuses.GetBonusLocalizedName(type),
                        report.Attacker.Bonuses.GetValueOrDefault(type),
                        report.Defender.Bonuses.GetValueOrDefault(type),
                        report.battlePlayerSide
                    );
            Ui.Space(Theme.Gap).In(BonusesGrid);
        }
    }
}
