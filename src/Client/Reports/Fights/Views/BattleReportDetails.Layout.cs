/*
 * Builds the node tree of the battle page and, in passing, assigns the fields that the Setup
 * methods write to. Build therefore has to run before a report is shown. The sheet holds the parts
 * for every outcome at once; ShowOutcome and its callers decide which of them are seen.
 */
namespace tovo.Reports;

public sealed partial class BattleReportDetails
{
    protected override Node Build() =>
        Sheet(
            Banner(),
            lostAllTroopsWidget = Theme
                .Card(Tone.Red, Theme.Icon("icon_skull", 180).Align(Align.Center), Prose("ReportLostAllTroops"))
                .Pad(60, 48),
            resourceWidget = Node.With<ResourcesResult>(),
            itemsGainedWidget = ReportTable.Create(),
            _sides = Ui.Row(
                    Theme.SmallGap,
                    attackerDetails = BattlePartyDetails.Create("ReportAttacker", "icon_sword").Grow(),
                    defenderDetails = BattlePartyDetails.Create("ReportDefender", "icon_shield").Grow()
                )
                .EqualHeights(),
            battleDetailsButton = Theme.Button("RallyBattleDetails", tone: Tone.Blue),
            bonusesWidget = Theme.Slate(Theme.Heading("Bonuses").Centered(), BonusesGrid = Ui.Column(4))
        );

    private Node Banner()
    {
        // The image is found again by its sprite name, so the name given to Scene and the one
        // searched for must stay the same; First throws if nothing matches.
        var banner = Scene("attackWon", height: 340).ReachTo(500);
        battleBanner = banner.GetAllInChildren<Image>().First(image => image.SpriteName == "attackWon");
        _ribbon = Theme.Ribbon(battleStatusLabel = Theme.Title().OneLine()).Width(640).Anchor(Align.Bottom, 0, -6);
        return banner.With(_ribbon);
    }
}
