namespace tovo.Store;

/// <summary>The parts that the store's cards are made of.</summary>
public static class PackWidgets
{
    /// <summary>A card's body, whose sprite a rarity may change.</summary>
    public static Node Holder(out Image background, params Node?[] content)
    {
        var holder = Ui.Column(Theme.SmallGap, content).Pad(24, 22, 24, 26).Background(RarityStyle.All[^1].Holder);
        background = holder.Require<Background>();
        return holder;
    }

    public static Node Header(out Image background, Label title, float height = 84)
    {
        var header = Ui.Stack(title.FontSize(height * 0.48f))
            .Pad(44, 0, 44, 8)
            .Height(height)
            .Background(RarityStyle.All[^1].StraightHeader);
        background = header.Require<Background>();
        return header;
    }

    /// <summary>A frame that crops a pack's artwork to whatever shape it is given.</summary>
    public static Node Picture(out Image image) =>
        Ui.Stack(Ui.Stack(image = Ui.Image().Cropped()).Cover(7).Clip(16)).Background("frame_oak").Named("Picture");

    public static Node Ribbon(out Label text) =>
        Ui.Stack(text = Theme.Outlined().FontSize(28).OneLine())
            .Pad(26, 0, 48, 14)
            .Height(68)
            .MaxWidth(440)
            .Background("pack_ribbon")
            .Named("Offer Ribbon");

    /// <summary>A starburst with a figure, and perhaps a word under it.</summary>
    public static Node Seal(float size, Label figure, Label? caption = null) =>
        Ui.Stack(
                Ui.Image("pack_seal"),
                Ui.Column(
                        -8,
                        figure.FontSize(size * 0.25f).Tint(Palette.BrightGold).OneLine().Centered(),
                        caption?.FontSize(28).OneLine().Centered()
                    )
                    .Width(size * 0.8f)
                    .Align(Align.Center)
            )
            .Size(size)
            .Rotate(8)
            .Named("Seal");

    /// <summary>A sunken list of a pack's contents, which takes the room that is left.</summary>
    public static Node Contents(out SuperScrollListWrapper list, int columns = 1)
    {
        list = Node.With<SuperScrollListWrapper>();
        (list.CellLength, list.PerLine) = (UIStorePackItemListing.Height, columns);
        list.ShortestLine = UIStorePackItemListing.Height;
        return Ui.Stack(Ui.Stack(Ui.Scroll(list).WithScrollBar()).Cover().Margin(14, 8, 26, 8))
            .Background("frame_well")
            .Grow()
            .Named("Contents");
    }

    /// <summary>A list that scrolls sideways, as tall as it is made.</summary>
    public static ScrollView Sideways(out SuperScrollListWrapper list, float cellWidth, float gap)
    {
        list = Node.With<SuperScrollListWrapper>();
        (list.CellLength, list.Gap) = (cellWidth, gap);
        return Ui.ScrollSideways(list);
    }

    /// <summary>A line that leads with the gold coin.</summary>
    public static Node GoldLine(Label text, float size = 40) =>
        Ui.Row(8, Theme.Icon("icon_coin", size * 1.25f), text.FontSize(size).OneLine());
}
