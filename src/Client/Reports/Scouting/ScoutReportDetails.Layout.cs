/*
 * Build lays out the scouting view from top to bottom and, while doing so, sets the widget fields
 * that start out as null. It therefore has to run before either of the Setup methods, and a widget
 * taken out here would leave its field null for them. The tables are made whatever the report
 * holds; the Setup methods fill those that apply.
 */
namespace tovo.Reports;

public sealed partial class ScoutReportDetails
{
    /// <summary>
    /// The order of the arguments is the order on the sheet. The table of total troops gets no
    /// heading here, because its term depends on whether the count is an estimate.
    /// </summary>
    protected override Node Build() =>
        Sheet(
            Scene("report_scouting", height: 340),
            Theme.Well(infoLabelHeader = Theme.Strong().Centered().Balanced(), infoLabelContent = Prose().Plain()),
            resourceWidget = ReportTable.Create("ReportUnprotectedResources"),
            totalTroopsWidget = ReportTable.Create(),
            heroLevelWidget = Theme.CardRow(
                _portrait = Theme.Portrait(out heroAvatarIcon, size: 132),
                Ui.Column(
                        0,
                        heroNameLabel = Theme.Heading().FontSize(36).Plain(),
                        heroStatusLabel = Theme.Caption("ReportLeadsTheDefence")
                    )
                    .Grow(),
                heroLevelLabel = Theme.Strong().OneLine()
            ),
            reinforcingTroopsWidget = ReportTable.Create("TroopsReinforced"),
            reinforcingPlayersWidget = ReportTable.Create("ReportReinforcingPlayers"),
            ralliedTroopsWidget = ReportTable.Create("ReportRalliedTroops"),
            injuredTroopsWidget = ReportTable.Create("Wounded"),
            healingTroopsWidget = ReportTable.Create("ReportHealingTroops"),
            buildingsWidget = ReportTable.Create("ReportBuildingLevels")
        );
}
