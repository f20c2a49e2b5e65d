namespace tovo.MapScreens;

/// <summary>Says for a moment where the map has jumped to.</summary>
public sealed class UICoordinatesNotification : View
{
    private const float FadeTime = 0.3f;
    private const float Stay = 2;

    private Label outputLabel = null!;
    private Tween? _showing;

    public void ShowCoordinatesNotification(string k, string x, string y)
    {
        outputLabel.Text = $"S: {k}   X: {x}   Y: {y}";
        SetActive(true);
        _showing?.Kill();
        _showing = Tween.Sequence().Append(Node.Opacity(0).Fade(1, FadeTime)).Insert(Stay, Node.Fade(0, FadeTime));
    }

    protected override Node Build() =>
        Theme.Pill(Theme.Icon("icon_pin", 64), outputLabel = Theme.Strong().FontSize(42)).Pad(36, 14).IgnoresInput();
}
