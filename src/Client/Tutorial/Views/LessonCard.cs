/*
 * Shows the adviser beside a heading, the given text and a button to accept. The card attaches no
 * handler to Accept, so its user has to listen to it.
 */
namespace tovo.Tutorial;

/// <summary>What a short flow opens with: the adviser of the player's side, and what he wants to show.</summary>
public sealed class LessonCard(string term) : View
{
    private Image _adviser = null!;

    /// <summary>
    /// Null until Build has run.
    /// </summary>
    public Button Accept { get; private set; } = null!;

    protected override Node Build()
    {
        var name = Theme.Heading();
        name.Node.Add(new UIOnboardingAdviserName(name));
        Accept = Theme.Button("OnboardingShowMe");
        var words = Ui.Column(Theme.Gap, name, Theme.Body(term), Accept, Theme.Caption("SkipOnboardingText").Centered())
            .Grow();
        var card = Theme.Parchment(Ui.Row(Theme.Gap, _adviser = Ui.Image().Size(270, 495), words));
        return Theme.Scrim(card.Width(960).Align(Align.Center));
    }

    /// <summary>
    /// The picture is chosen at each enabling, not once in Build.
    /// </summary>
    protected override void OnEnabled() => _adviser.Sprite = TextureHandler.GetOnboardingChick();

    private sealed class Pictures : ISpriteSource
    {
        /// <summary>
        /// AdvisorNotification forms such names from the number of the player's side, so side 0
        /// asks for "0_adviser".
        /// </summary>
        public void Register() => Sprites.Alias("0_adviser", "1_adviser");
    }
}
