/*
 * Builds the adviser's view from back to front: background, figure, balloon and the request for a
 * tap. The background and the hint both raise Tapped.
 */
namespace tovo.Tutorial;

public sealed partial class AdvisorNotification
{
    protected override Node Build()
    {
        _canvasGroup = Node.SortAt(UILayers.TutorialOrder + 1).GetOrAdd<Panel>();
        _background = Ui.Box(Color.Hex(0x140E08, 0.25f)).Fill().OnTap(Tapped.Invoke).Named("Adviser Background");
        // Figure and character are separate nodes because PlaceSpeaker mirrors the one by its
        // scale while Speak punches the scale of the other. Presses pass through to the
        // background.
        _holder = Ui.Stack(_figure = Ui.Stack(_character = Ui.Image())).IgnoresInput();
        _tooltip = Ui.Column(_message = Theme.Body().FontSize(36).Centered().Balanced().MinHeight(100).Margin(44, 22))
            .Width(BalloonWidth)
            .IgnoresInput();
        (_balloon = Ui.Image().Cover().In(_tooltip)).Node.MoveToBack();
        // The balloon is an image of its own behind the message, so it can be mirrored without
        // mirroring the text.
        var goOn = Theme.Pill(Theme.Strong("OnboardingTapAnywhere").FontSize(36)).Pad(34, 14);
        _tapMessage = Ui.Column(
                Theme.SmallGap,
                Theme.Pressable(goOn, Tapped.Invoke),
                Theme.Outlined("SkipOnboardingText").FontSize(28)
            )
            .AlignChildren(Align.Center)
            .Anchor(Align.Center);
        return Ui.Stack(_background, _holder, _tooltip, _tapMessage);
    }
}
