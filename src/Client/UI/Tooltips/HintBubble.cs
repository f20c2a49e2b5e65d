namespace tovo.UI;

/// <summary>The scene's click tooltip: a line that names the icon or figure that was tapped.</summary>
public sealed class HintBubble : View
{
    private Label _text = null!;
    private Node _box = null!;

    public void Show(Node source, string term) => ShowText(source, Localization.Get(term));

    public void ShowText(Node source, string text)
    {
        SetActive(true);
        _text.Text = text;
        // The box hangs from the pointer towards the middle of the screen, so it always fits.
        var place = Pointer.Position / Screen.Size;
        _box.Widget.Pivot = new Vector2(place.X, place.Y > 0.5f ? 1.25f : -0.25f);
        UIClickTooltip.Show(source);
    }

    protected override Node Build() =>
        _box = Theme
            .Tooltip(_text = Theme.Body().FontSize(30).Centered().Balanced())
            .MaxWidth(640)
            .Anchor(Align.Center)
            .Add<UIClickTooltip>();
}
