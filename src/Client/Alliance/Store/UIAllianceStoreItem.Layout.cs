/*
 * Builds the tile as a pressable card of picture, name and price, where a press runs Choose. It
 * fills the fields that SetItem writes to, so it must run first.
 */
namespace tovo.Alliances;

public sealed partial class UIAllianceStoreItem
{
    protected override Node Build() =>
        Theme.Pressable(
            Theme
                .Card(
                    Picture(),
                    itemName = Theme.Strong().FontSize(28).Centered().Balanced().Height(80),
                    Theme.Pill(Theme.Icon("alliance_points", 44), cost = Theme.Strong().OneLine())
                )
                .Pad(16, 16, 16, 24),
            Choose
        );

    /// <summary>
    /// The backgrounds and lights are taken from itemStyle, not made here, so that ChangeItemColor
    /// can tint them later without a rebuild.
    /// </summary>
    private Node Picture() =>
        Ui.Stack(
                itemStyle.firstBackground,
                itemStyle.secondBackground,
                itemStyle.firstLight,
                itemStyle.secondLight,
                icon = Theme.Icon(size: 140),
                timeHolder = Theme
                    .Pill(
                        timeLabel = Theme.Strong().FontSize(28).OneLine(),
                        _unit = Theme.Body().FontSize(28).OneLine()
                    )
                    .Pad(14, 0)
                    .MinHeight(42)
                    .Anchor(Align.BottomLeft, 10, 10)
            )
            .Height(180);
}
