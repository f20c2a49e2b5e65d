namespace tovo.Tutorial;

/// <summary>A bobbing arrow that is a child of what it points at, and goes with it. It takes the adviser along.</summary>
public sealed class GuideArrow : PassingArrow
{
    private const int Sparkles = 6;
    private const int Bob = 16;

    private Node _particles = null!;

    public void ToggleParticles(bool visible) => _particles.SetActive(visible);

    public override void DestroyMe() => Node.Destroy();

    /// <summary>The listener goes with this arrow, so it never meets a later one.</summary>
    public void EndOnClick(Button? button)
    {
        if (button != null)
            WhileEnabled(() => button.Clicking += DestroyMe, () => button.Clicking -= DestroyMe);
    }

    protected override Node Build() =>
        Ui.Stack(
                _particles = Ui.Stack([.. Enumerable.Range(0, Sparkles).Select(_ => Sparkle())]).Named("Particles"),
                Theme.Icon("guide_arrow", 120).Offset(0, -Bob).Node.Add(new TweenOnY(Bob, 0.45f))
            )
            .Size(120)
            .IgnoresInput();

    protected override void OnUpdate()
    {
        for (var i = 0; i < Sparkles; i++)
        {
            var age = (Clock.Time * 0.8f + i * 0.37f) % 1;
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sparkles);
            var reach = 44 + 50 * age;
            var sparkle = _particles.Children[i];
            sparkle.Widget.Offset = new Vector2(cos, sin) * reach;
            sparkle.Require<Panel>().Alpha = MathF.Sin(age * MathF.PI);
        }
    }

    protected override void OnDisabled()
    {
        Node.Destroy();
        AdvisorNotification.Instance?.Hide();
    }

    private static Node Sparkle() =>
        Theme.Icon("fx_sparkle", 44).Tint(Palette.BrightGold).Anchor(Align.Center).Opacity(0);
}
