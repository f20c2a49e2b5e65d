/*
 * Lays out the skin tab from top to bottom: the large preview, the two bonus rows, the carousel
 * and the apply button. Build stores the nodes in fields that the rest of the class fills, so it
 * has to run before LoadView. The carousel reports each centred card to OnButtonCentered.
 */
namespace tovo.Construction;

public sealed partial class UICastleTabSkins
{
    private const float CarouselInset = 12;
    /// <summary>
    /// 1008 less an inset of 12 on both sides leaves 984. The inset is also the padding around the
    /// carousel in Build, so both must change together.
    /// </summary>
    private const float CarouselWidth = 1008 - 2 * CarouselInset;

    protected override Node Build() =>
        Ui.Column(
            Theme.Gap,
            Preview().Grow(),
            Theme
                .Card(
                    bonusesTitle = Theme.Heading().Centered(),
                    bonusRow = Node.With<ItemAttributeSimple>(),
                    counterBonusRow = Node.With<ItemAttributeSimple>()
                )
                .AlignChildren(Align.Center)
                .Height(216),
            Theme.Section("CastleSkinTabSkin"),
            Ui.Stack(centerOnChildGrid = Carousel()).Pad(CarouselInset).Background("frame_well_dark"),
            Theme.Footer(applyButton = Theme.Button("CastleSkinApply", OnApplySkinButton).Spending().Width(420))
        );

    private Node Preview() =>
        Theme
            .Banner("building_meadow", height: null)
            .With(
                imagePresenter = Node.With<SpirtePresenter>().Cover().Margin(top: 90, bottom: 50),
                Theme.Ribbon(title = Theme.Title().FontSize(46), Tone.Blue).Anchor(Align.Top, 0, -14),
                Theme
                    .Pill(Theme.Icon("icon_clock", 44), duration = Theme.Strong().OneLine())
                    .Anchor(Align.Bottom, 0, 22)
            );

    // The margins let the first and the last skin reach the middle.
    private ScrollView Carousel()
    {
        // (984 - 316) / 2 gives a margin of 334 on each side, exactly enough for an end card to
        // sit in the middle.
        buttonsGrid = Ui.Row(Theme.SmallGap).Pad((CarouselWidth - UICastleSkinButton.Width) / 2, 6);
        var carousel = Ui.ScrollSideways(buttonsGrid).Height(296);
        carousel.SnapsToChildren = true;
        carousel.Centered += OnButtonCentered;
        return carousel;
    }
}
