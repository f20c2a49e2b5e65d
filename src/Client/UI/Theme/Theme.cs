namespace tovo.UI;

/// <summary>The parts that every screen is built from, in units of 1080 x 1920. See docs/theme.md.</summary>
public static partial class Theme
{
    /// <summary>Between the blocks of a screen.</summary>
    public const float Gap = 20;

    /// <summary>Between the lines of a card, and the rows of a list.</summary>
    public const float SmallGap = 12;

    public const float HeaderHeight = 152;
    public const float DialogWidth = 980;

    private const float PageMargin = 36;

    /// <summary>A full page: the title bar over a column of content on parchment.</summary>
    public static Node Screen(string titleTerm, Action? onClose, params Node?[] content) =>
        Screen(Title(titleTerm), onClose, content);

    /// <summary>The same with a title that code changes: pass <c>_title = Theme.Title()</c>.</summary>
    public static Node Screen(Label title, Action? onClose, params Node?[] content) =>
        Page(Header(title, onClose), content).About(title);

    /// <summary>A full page of the window history: its close button goes back a step.</summary>
    public static Node Window(string titleTerm, params Node?[] content) => Window(Title(titleTerm), content);

    public static Node Window(Label title, params Node?[] content)
    {
        var close = Cross().Node.Add(new UIWindowButton { action = UIWindowButton.Action.GoBack });
        return Page(Header(title, onClose: null).With(close.InCorner()), content).About(title);
    }

    /// <summary>A full page under a header of your own making, or none.</summary>
    public static Node Page(Node? header, params Node?[] content) =>
        PageOn("frame_page", header, content).Do(page => page.Find("Content")!.Add<Tailpiece>());

    public static Node DarkPage(Node? header, params Node?[] content) =>
        PageOn("frame_page_dark", header, content).OnDark();

    /// <summary>The oak title bar. A button is left out when it has no handler.</summary>
    public static Node Header(Label title, Action? onClose, Action? onBack = null) =>
        Ui.Stack(
                title.Margin(left: 140, right: 140, bottom: 26),
                onBack == null ? null : BackButton(onBack).Anchor(Align.TopLeft, 18, -10),
                onClose == null ? null : CloseButton(onClose).InCorner()
            )
            .Background("frame_header")
            .Height(HeaderHeight)
            .Named("Header");

    /// <summary>An oak bar for a page's main buttons: make it the last of the page's content.</summary>
    public static Node Footer(params Node?[] content) =>
        Ui.Row(Gap, content)
            .AlignChildren(Align.Center)
            .Pad(PageMargin, 36, PageMargin, 22)
            .Margin(-PageMargin, -SmallGap, -PageMargin, -PageMargin)
            .Background("frame_footer")
            .OnDark()
            .Named("Footer");

    /// <summary>A framed box, as tall as its content, in the middle of a dimmed screen.</summary>
    public static Node Dialog(string titleTerm, Action? onClose, params Node?[] content) =>
        Dialog(Title(titleTerm), onClose, content);

    public static Node Dialog(Label title, Action? onClose, params Node?[] content) =>
        Scrim(DialogBox(title, onClose, content)).Named("Dialog");

    /// <summary>A dialog's box alone, named "Box", for those that animate it or dim the screen themselves.</summary>
    public static Node DialogBox(Label title, Action? onClose, params Node?[] content) =>
        BoxOn("frame_dialog", title, onClose, content);

    public static Node DarkDialogBox(Label title, Action? onClose, params Node?[] content) =>
        BoxOn("frame_dialog_dark", title, onClose, content).OnDark();

    /// <summary>Dims the window and stops the pointer.</summary>
    public static Node Scrim(params Node?[] content) =>
        Ui.Stack(content).Background(Palette.Scrim).Fill().SpanWindow().Named("Scrim");

    /// <summary>A raised, light panel around a column.</summary>
    public static Node Card(params Node?[] content) => Card(Tone.Plain, content);

    public static Node Card(Tone tone, params Node?[] content) =>
        Panel(tone == Tone.Plain ? "frame_card" : Toned("frame_card", tone), content).Named("Card");

    /// <summary>A card around a row: the usual list entry.</summary>
    public static Node CardRow(params Node?[] content) =>
        Ui.Row(Gap, content).Pad(24, 18, 24, 24).Background("frame_card").Named("Card");

    /// <summary>A sunken panel around a column.</summary>
    public static Node Well(params Node?[] content) => Panel("frame_well", content).Named("Well");

    public static Node DarkWell(params Node?[] content) => Panel("frame_well_dark", content).OnDark().Named("Well");

    /// <summary>A raised, dark panel around a column.</summary>
    public static Node Slate(params Node?[] content) => Panel("frame_slate", content).OnDark().Named("Slate");

    public static Node Oak(params Node?[] content) => Panel("frame_oak", content).OnDark().Named("Oak");

    public static Node Parchment(params Node?[] content) => Panel("frame_parchment", content).Named("Parchment");

    public static Node Tooltip(params Node?[] content) => Panel("frame_tooltip", content).OnDark().Named("Tooltip");

    /// <summary>A dark capsule around a row: counters and timers over pictures or the world.</summary>
    public static Node Pill(params Node?[] content) =>
        Ui.Row(8, content)
            .AlignChildren(Align.Center)
            .Pad(20, 4)
            .MinHeight(56)
            .Background("frame_pill")
            .OnDark()
            .Named("Pill");

    /// <summary>A banner with folded ends.</summary>
    public static Node Ribbon(Label title, Tone tone = Tone.Red) =>
        Ui.Stack(title)
            .Pad(96, 4, 96, 28)
            .Height(124)
            .MinWidth(560)
            .Align(Align.Center)
            .Background(tone is Tone.Blue or Tone.Green ? Toned("ribbon", tone) : "ribbon_red")
            .Named("Ribbon");

    /// <summary>An oak band that heads a group of rows.</summary>
    public static Node Section(string term) => Section(Heading(term));

    public static Node Section(Label heading) =>
        Ui.Stack(heading.FontSize(34).OneLine().Centered())
            .Pad(40, 0)
            .Height(64)
            .Background("frame_band")
            .OnDark()
            .Named("Section");

    public static Image Divider() => Ui.Image("divider").Height(24).FillWidth().Named("Divider");

    private static Node InCorner(this Component close) => close.Node.Anchor(Align.TopRight, -18, -10);

    private static Node Panel(string frame, Node?[] content) =>
        Ui.Column(SmallGap, content).Pad(26, 20, 26, 26).Background(frame);

    private static Node PageOn(string frame, Node? header, Node?[] content) =>
        Ui.Column(
                header,
                Ui.Column(Gap, content)
                    .Pad(PageMargin, header == null ? PageMargin : 8, PageMargin, PageMargin)
                    .Grow()
                    .Named("Content")
            )
            .Background(frame)
            .Fill()
            .Do(page => page.Widget.IsPage = true)
            .Named("Page");

    private static Node BoxOn(string frame, Label title, Action? onClose, Node?[] content) =>
        Ui.Column(Gap, content)
            .With(
                Ribbon(title.FontSize(46)).Width(740).Anchor(Align.Top, 0, 32),
                onClose == null ? null : CloseButton(onClose).Anchor(Align.TopRight, 16, 22)
            )
            .Pad(66, 108, 66, 66)
            .Margin(0, 80)
            .Width(DialogWidth)
            .Align(Align.Center)
            .Background(frame)
            .About(title)
            .Named("Box");

    private static string Toned(string sprite, Tone tone) => $"{sprite}_{tone.ToString().ToLowerInvariant()}";
}
