namespace tovo.UI;

public static partial class Theme
{
    internal const string EmptyName = "Empty";

    private const float BannerWidth = 1080 - 2 * PageMargin;

    public static Image Icon(string? sprite = null, float size = 64) => Ui.Image(sprite).Size(size).Named("Icon");

    /// <summary>An icon with a number beside it.</summary>
    public static Node IconAmount(string? icon, out Label amount, float size = 52) =>
        IconAmount(Icon(icon, size), amount = Strong());

    public static Node IconAmount(Image icon, Label amount) => Ui.Row(8, icon, amount.OneLine()).Named("IconAmount");

    /// <summary>A framed icon with its effect on top and its count below.</summary>
    public static IconSlot Slot(string? icon = null, ItemRarity rarity = ItemRarity.None, float size = 144) =>
        Node.With<IconSlot>("Slot").Size(size).Do(slot => slot.Show(icon, rarity: rarity));

    /// <summary>A picture cut round in a gold ring.</summary>
    public static Node Portrait(out Image picture, string? sprite = null, float size = 144) =>
        Ui.Stack(
                Ui.Stack(picture = Ui.Image(sprite).Cropped())
                    .Background(Palette.Slate)
                    .Margin(size * 0.05f)
                    .Clip(size / 2),
                Ui.Image("frame_ring").Cover()
            )
            .Size(size)
            .Named("Portrait");

    /// <summary>
    /// A wide, framed picture to lead a page, with a line of text along its foot if one is given. Over a short list it
    /// grows until all of the picture shows, but not once the player has pressed anything, lest rows slide away from the
    /// pointer. <c>ReachTo(0)</c> keeps it still over a field that filters the list.
    /// </summary>
    public static Node Banner(string picture, Label? line = null, float? height = 260)
    {
        var image = Ui.Image(picture).Cropped();
        var whole = image.Sprite is { } art ? BannerWidth * art.Size.Y / art.Size.X : 0;
        return Ui.Stack(
                Ui.Stack(image).Cover(8).Clip(18),
                line == null
                    ? null
                    : Pill(line.FontSize(30).OneLine()).Pad(32, 0).MaxWidth(940).Anchor(Align.Bottom, 0, 14)
            )
            .Background("frame_oak")
            .Do(banner => banner.Widget.FixedHeight = height)
            .ReachTo(whole)
            .Do(banner => banner.Add<SteadyReach>())
            .Named("Banner");
    }

    /// <summary>A thin one grows to fit its digits as soon as it has any.</summary>
    public static ProgressBar ProgressBar(Tone tone = Tone.Green, float height = UI.ProgressBar.TextHeight) =>
        Node.With<ProgressBar>()
            .MinHeight(height)
            .MaxHeight(Math.Max(height, UI.ProgressBar.TextHeight))
            .Do(bar => bar.Fill.SpriteName = tone == Tone.Plain ? "bar_orange" : Toned("bar", tone));

    /// <summary>A red counter on the upper right corner of its parent, hidden at zero.</summary>
    public static CounterBadge Badge(int count = 0) =>
        Node.With<CounterBadge>("Badge").Anchor(Align.TopRight, 10, 10).Do(badge => badge.Count = count);

    /// <summary>A green plus, to mark what a tap can add to.</summary>
    public static Node Plus(float size) =>
        Ui.Stack(Icon("icon_plus", size * 0.58f).Anchor(Align.Center, 0, size * 0.03f))
            .Background(Toned("button_round", Tone.Green))
            .BlocksInput(false)
            .Size(size)
            .Named("More");

    public static Image Spinner(float size = 128) =>
        Icon("spinner", size).Do(it => it.Node.Add<Spin>().DegreesPerSecond = -300).Named("Spinner");

    /// <summary>Slowly turning light, to put behind a reward.</summary>
    public static Image Rays(float size = 480) =>
        Icon("fx_rays", size).Anchor(Align.Center).Do(rays => rays.Node.Add<RotateGlowScript>()).Named("Rays");

    /// <summary>What an empty list shows.</summary>
    public static Node Empty(string term, string icon = "icon_scroll") =>
        Ui.Column(Gap, Icon(icon, 180).Opacity(0.55f), Body(term).Tint(Palette.Faded).Centered().Balanced())
            .AlignChildren(Align.Center)
            .Pad(60)
            .Named(EmptyName);

    /// <summary>A name on the left and its value on the right.</summary>
    public static Node Stat(string term, out Label value, string? icon = null) =>
        Ui.Row(SmallGap, icon == null ? null : Icon(icon, 48), Body(term).Grow(), value = Strong().OneLine())
            .Named(term);

    /// <summary>A table's head. Cells share the width equally, unless given a width or a weight.</summary>
    public static Node TableHeader(params Node[] cells) =>
        Cells(cells).Background("frame_round", Palette.Oak).OnDark().Named("TableHeader");

    /// <summary>A table's row; every second one is shaded.</summary>
    public static Node TableRow(int index, params Node[] cells) =>
        Cells(cells).Background(Color.Hex(0xA67C3E, index % 2 == 1 ? 0.18f : 0), 12).Named("TableRow");

    private static Node Cells(Node[] cells)
    {
        foreach (var cell in cells.Where(cell => cell.Widget is { FixedWidth: null, Grow: 0 }))
            cell.Grow();
        return Ui.Row(SmallGap, cells).Pad(20, 8).MinHeight(64);
    }
}
