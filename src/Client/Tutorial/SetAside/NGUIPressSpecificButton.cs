/*
 * Hooks up to three buttons on entering and then finishes, while the handlers stay on to send the
 * event that moves the graph. PressAction handles the upgrade button, and this class adds and
 * removes its own handler on the other two.
 */
namespace tovo.Tutorial;

/// <summary>The upgrade button leads on. The other two end the guide, as does an upgrade button that is hidden.</summary>
public sealed class NGUIPressSpecificButton : PressAction
{
    public required Func<Button?> upgradeButton { get; init; }
    public Func<Button?>? freeButton { get; init; }
    public Func<Button?>? speedUpButton { get; init; }
    public string? NextStep { get; init; }
    public string? EndGuide { get; init; }

    protected override string? PressEvent => NextStep;

    /// <summary>
    /// Built anew on each read, with missing buttons dropped, so both functions must still return
    /// the same buttons when the handlers are removed.
    /// </summary>
    private List<Button> Shortcuts => [.. new[] { freeButton?.Invoke(), speedUpButton?.Invoke() }.OfType<Button>()];

    protected override void OnEnter()
    {
        if (upgradeButton() is { Node.Active: true } upgrade)
        {
            Listen(upgrade);
            Shortcuts.ForEach(shortcut => shortcut.Clicked.Add(OnSpeedUpPressed));
        }
        else
            Send(EndGuide);
        Finish();
    }

    protected override void StopListening()
    {
        base.StopListening();
        Shortcuts.ForEach(shortcut => shortcut.Clicked.Remove(OnSpeedUpPressed));
    }

    private void OnSpeedUpPressed()
    {
        Send(EndGuide);
        StopListening();
    }
}
