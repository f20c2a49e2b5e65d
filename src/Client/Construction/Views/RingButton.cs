/*
 * Builds a round button whose face is scaled in and out by an animator. Make creates one and fills
 * it through Show, which needs the icon and caption that Build assigns. OneByOne then plays a
 * trigger across several buttons, each starting a little after the last.
 */
namespace tovo.Construction;

/// <summary>A round, captioned button of the action ring, which pops in on "show" and out on "hide".</summary>
public sealed class RingButton : View
{
    private const float Diameter = 140;
    private const float PopSeconds = 0.2f;
    private const float WaitTime = 0.08f;

    private Image _icon = null!;
    private Label _caption = null!;

    public Button Button { get; private set; } = null!;
    public string? Term => _caption.Term;
    public Animator Animator { get; private set; } = null!;

    public static RingButton Make(string icon, string term, Action onClick, Tone tone = Tone.Plain)
    {
        var button = Node.With<RingButton>().Size(Diameter);
        button.Show((icon, term));
        button.Button.Background($"button_round_{tone.ToString().ToLowerInvariant()}").Clicked.Add(onClick);
        return button;
    }

    public static IEnumerator OneByOne(IEnumerable<RingButton> buttons, string trigger)
    {
        // The filter is lazy: a button's activity is tested when its turn comes, not at the start.
        // Three active buttons start at about 0, 0.08 and 0.16 seconds.
        foreach (var button in buttons.Where(button => button.Node.Active))
        {
            button.Animator.SetTrigger(trigger);
            yield return Wait.Seconds(WaitTime);
        }
    }

    public void Show((string Icon, string Term) face) => (_icon.SpriteName, _caption.Term) = face;

    protected override Node Build()
    {
        Button = Theme.Pressable(
            Ui.Stack(
                _icon = Theme.Icon(size: Diameter * 0.64f).Anchor(Align.Center, 0, 6),
                _caption = Theme
                    .Outlined()
                    .FontSize(30)
                    .OneLine()
                    .Centered()
                    .Width(176)
                    .BlocksInput()
                    .Anchor(Align.Bottom, 0, -26)
            )
        );
        // The clips switch off this inner face and not the node that carries the animator, so a
        // button that is away can still take the "show" trigger.
        var face = Ui.Stack(Button);
        Animator = Node.Add<Animator>()
            .Add(new Clip("away", 0, _ => face.SetActive(false)))
            .Add(new Clip("show", PopSeconds, time => Pop(Ease.OutBack.At(time))), "show")
            .Add(new Clip("hide", PopSeconds / 2, time => Pop(1 - time)), "hide");
        Animator.DefaultClip = "away";
        return face;

        void Pop(float scale)
        {
            // Scale 0 switches the face off, which is how "hide" ends: 1 - 1 = 0.
            face.SetActive(scale > 0);
            face.LocalScale = new Vector3(scale);
        }
    }
}
