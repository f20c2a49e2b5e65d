namespace tovo.Tutorial;

/// <summary>A bobbing arrow over a control. It goes with the next press, with its target, or after a while.</summary>
public sealed class GuideArrow : View
{
    private const float maxSecondsVisible = 10;

    private Image _arrow = null!;

    protected override Node Build() => _arrow = Theme.Icon("guide_arrow", 120).IgnoresInput();

    protected override void OnEnabled()
    {
        WhileEnabled(() => Input.Pressed += DestroyMe, () => Input.Pressed -= DestroyMe);
        Invoke(Expire, maxSecondsVisible);
    }

    protected override void OnUpdate() => _arrow.Offset(0, 16 * MathF.Sin((float)Clock.Time * 7));

    protected override void OnDisabled() => Node.Destroy();

    private void DestroyMe(Node? pressed) => Node.Destroy();

    private void Expire()
    {
        if (!UIManager.Instance.IsTutorialActive)
            Node.Destroy();
    }
}
