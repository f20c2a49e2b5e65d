/*
 * Builds the card for one side of a battle: role, name, place, power, army and leader. The labels
 * and holders are assigned while the expression is evaluated, and Show fills them, so Build must
 * have run before it. Rows that do not suit every battle keep a holder, by which caption and
 * figure are hidden together.
 */
namespace tovo.Reports;

public sealed partial class BattlePartyDetails
{
    /// <summary>
    /// The role is fixed for the module and written once here. Indented rows belong to the row they
    /// stand under: killed, wounded and prisoners to the lost, slightly wounded to the survivors.
    /// The tint waits for the closing Do, when troopsLost has been assigned.
    /// </summary>
    protected override Node Build() =>
        _card = Theme
            .Card(
                Ui.Row(8, Theme.Icon(roleIcon, 44), Theme.Caption(roleTerm)).AlignChildren(Align.Center),
                name = Theme.Heading().FontSize(36).Plain().OneLine().Centered(),
                PlaceLink(coordinates = Theme.Caption().Centered(), out coordinatesButton)
                    .Pad(14, 8)
                    .Background(Palette.Slate, 16)
                    .OnDark(),
                Ui.Row(8, Theme.Icon("icon_power", 44), power = Theme.Strong().OneLine()).AlignChildren(Align.Center),
                Theme.Section(armyLabel = Theme.Heading()),
                Ui.Column(
                    4,
                    Figure("Troops", out totalTroops),
                    Figure("ReportTroopsLost", out troopsLost),
                    Figure("ReportTroopsKilled", out troopsKilled).Margin(left: 24),
                    troopsWoundedHolder = Figure("Wounded", out troopsWounded).Margin(left: 24),
                    troopsPrisoniersHolder = Figure("ReportTroopsPrisoners", out troopsPrisoniers).Margin(left: 24),
                    Figure("Survived", out troopsSurvived),
                    troopsSlightlyWoundedHolder = Figure("TroopsSlightlyWounded", out troopsSlightlyWounded)
                        .Margin(left: 24)
                ),
                Theme.Section(heroHeaderLabel = Theme.Heading()),
                heroNameLabel = Theme.Strong().Plain().OneLine().Centered(),
                heroDetailsHolder = Ui.Column(
                    4,
                    Figure("Level", out heroLevelLabel),
                    Figure("ReportExperience", out heroXPLabel)
                )
            )
            .Do(_ => troopsLost.Tint(Palette.Danger));

    /// <summary>
    /// Returns the whole row and hands out its value label, so a caller can hide the one and fill
    /// the other.
    /// </summary>
    private static Node Figure(string term, out Label value) =>
        Ui.Row(8, Theme.Body(term).FontSize(30).OneLine().Grow(), value = Theme.Strong().FontSize(30).OneLine())
            .Named(term);
}
