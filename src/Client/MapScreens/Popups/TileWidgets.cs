namespace tovo.MapScreens;

/// <summary>The parts that the popups of the map's tiles share.</summary>
public static class TileWidgets
{
    private const float SceneHeight = 330;
    private const float ToolSize = 88;

    /// <summary>A named screen's dialog, which a tap beside it closes.</summary>
    public static Node Popup(Label title, Action close, params Node?[] content) =>
        Ui.Stack(Ui.Stack().OnTap(close).SpanWindow().Named("Outside"), Theme.DialogBox(title, close, content));

    /// <summary>An older popup. It is dark, as their texts are white.</summary>
    public static Node OlderPopup(Label title, params Node?[] content) =>
        Theme.DarkDialogBox(title, UIModal.Instance.HideLast, content);

    /// <summary>A meadow, with what stands on the tile in its middle.</summary>
    public static Node Scene(out Image subject, string? sprite = null, float size = 310) =>
        Landscape("tile_meadow").With(subject = Theme.Icon(sprite, size).Anchor(Align.Center));

    public static Node Landscape(string picture) => Theme.Banner(picture, height: SceneHeight);

    /// <summary>Where the tile lies, followed by buttons such as <see cref="Bookmark"/> and <see cref="Share"/>.</summary>
    public static Node Place(Node lines, params Node[] tools) =>
        Ui.Row(Theme.SmallGap, [Theme.Icon("icon_pin", 60), lines.Grow(), .. tools]).MinHeight(ToolSize);

    /// <summary>Fills the two lines of an older popup's <see cref="Place"/>.</summary>
    public static void ShowPlace(Vector2 position, Label kingdom, Label coordinates)
    {
        kingdom.Text = Localization.Fact("Kingdom", KingdomsHandler.GetDisplayKingdomName(position));
        coordinates.Text = Localization.Fact(
            "KingdomCoord",
            KingdomsHandler.GetDisplayCoordinatesWithKingdomString(position)
        );
    }

    public static Button Bookmark(Action onClick) =>
        Theme.IconButton("bookmarkItem", onClick, Tone.Blue, ToolSize).Named("Bookmark");

    public static Button Share(Action onClick) =>
        Theme.IconButton("icon_copy", onClick, Tone.Blue, ToolSize).Named("Share");

    /// <summary>Lies in the upper corner of a <see cref="Scene"/>.</summary>
    public static Node Info(Action onClick) => Theme.InfoButton(onClick, 80).Anchor(Align.TopRight, -24, -24);

    /// <summary>Lies in the lower corner of a <see cref="Scene"/>.</summary>
    public static Button Titles(Action onClick) =>
        Theme
            .Button(Ui.Row(8, Theme.Icon("icon_crown", 48), Theme.ButtonText("TileTitles")), onClick, Tone.Gold)
            .Small()
            .Anchor(Align.BottomRight, -24, 22)
            .Named("TileTitles");

    /// <summary>A picture over a caption, for a row of <see cref="Theme.Buttons"/>.</summary>
    public static Button Action(string term, string icon, Action onClick, Tone tone = Tone.Blue) =>
        Theme
            .Button(
                Ui.Column(0, Theme.Icon(icon, 84).Align(Align.Center), Theme.ButtonText(term).FontSize(30).Centered()),
                onClick,
                tone
            )
            .Pad(14, 14, 14, 24)
            .Named(term);

    /// <summary>A remark with a small picture before it.</summary>
    public static Node Note(string icon, Label text) =>
        Ui.Row(Theme.SmallGap, Theme.Icon(icon, 56), text.FontSize(30).Grow());

    public static Node Warning(string icon, Label text) => Theme.Card(Tone.Red, Note(icon, text));

    /// <summary>A bold caption and a white value.</summary>
    public static string Line(string term, string value) =>
        Localization.Pair($"[b]{Localization.Get(term)}[/b]", $"[FFFFFF]{value}[-]");
}
