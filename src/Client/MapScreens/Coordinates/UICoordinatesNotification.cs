namespace tovo.MapScreens;

/// <summary>Says for a moment where the map has jumped to, or where a place lies.</summary>
public sealed class UICoordinatesNotification : View
{
    private const float FadeTime = 0.3f;
    private const float Stay = 2;

    /// <summary>Long enough to read a place's name and to remember its coordinates.</summary>
    private const float StayOfPlace = 7;

    private Label _place = null!;
    private Label outputLabel = null!;
    private Tween? _showing;

    /// <param name="place">The name of what lies there.</param>
    public void ShowCoordinatesNotification(string k, string x, string y, string? place = null)
    {
        _place.Hidden(place == null).Text = place;
        var stay = place == null ? Stay : StayOfPlace;
        outputLabel.Text = $"S: {k}   X: {x}   Y: {y}";
        SetActive(true);
        _showing?.Kill();
        _showing = Tween.Sequence().Append(Node.Opacity(0).Fade(1, FadeTime)).Insert(stay, Node.Fade(0, FadeTime));
    }

    protected override Node Build() =>
        Theme
            .Pill(
                Theme.Icon("icon_pin", 64),
                Ui.Column(_place = Theme.Heading().Centered(), outputLabel = Theme.Strong().FontSize(42).Centered())
            )
            .Pad(36, 14)
            .IgnoresInput();
}
