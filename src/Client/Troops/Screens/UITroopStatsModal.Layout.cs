/*
 * Builds the dialog for one troop: picture and figures side by side, then strengths and
 * weaknesses, ratings and a scrolling column of bonuses. The controls start without data; LoadData
 * fills them and adds the bonus rows to the column inside the scroll view.
 */
namespace tovo.Troops;

public sealed partial class UITroopStatsModal
{
    protected override Node Build() =>
        Theme.DialogBox(
            troopNameLabel = Theme.Title(),
            Close,
            Ui.Row(
                Theme.Gap,
                TroopWidgets.Picture(out troopIcon, 320),
                Ui.Column(
                        Theme.SmallGap,
                        troopTypeLabel = Theme.Heading().OneLine(),
                        Figure("emblem_army", out ownedTroopsLabel),
                        Figure("food_l", out upkeedTroopLabel),
                        Figure("icon_power", out powerTroopLabel),
                        Figure("icon_bag", out loadTroopLabel)
                    )
                    .Grow()
            ),
            troopStrongAgainstLabel = Theme.Strong().Tint(Palette.Good),
            troopWeakAgainstLabel = Theme.Strong().Tint(Palette.Danger),
            Theme.Slate(_stars = Node.With<TroopRatings>()),
            bonusesScroll = Ui.Scroll(Ui.Column(4)).WithScrollBar().MaxHeight(560)
        );

    /// <summary>
    /// Pairs an icon with an empty label and hands the label out, so the caller can keep it in a
    /// field for later updates.
    /// </summary>
    private static Node Figure(string icon, out Label text) =>
        Ui.Row(Theme.SmallGap, Theme.Icon(icon, 48), text = Theme.Body());
}
