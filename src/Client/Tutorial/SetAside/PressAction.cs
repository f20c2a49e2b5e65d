namespace tovo.Tutorial;

/// <summary>
/// Listens to a real button, which does its own work as well. The listener stays until it is pressed, also after the
/// state has been left.
/// </summary>
public abstract class PressAction : StateAction
{
    public Node? deactivateStateOnPress { get; init; }
    public string? buttonPressed { get; init; }

    protected Button? button { get; private set; }

    protected virtual string? PressEvent => buttonPressed;

    protected static UIOnboardingHolder Holder => GameManager.Instance.uiScripts.uiOnboardingHolder;

    protected void Listen(Button? target) => (button = target)?.Clicked.Add(ButtonPressed);

    protected virtual void StopListening() => button?.Clicked.Remove(ButtonPressed);

    protected virtual void ButtonPressed() => GameManager.Instance.StartRoutine(IButtonPressed());

    /// <summary>For the actions that tell the machine within the click.</summary>
    protected void ReportAtOnce(bool showClean)
    {
        if (showClean)
            UIWindow.ShowClean(null);
        Report();
        StopListening();
    }

    private void Report()
    {
        Send(PressEvent);
        deactivateStateOnPress?.SetActive(false);
    }

    private IEnumerator IButtonPressed()
    {
        yield return Wait.EndOfFrame;
        Report();
        yield return Wait.EndOfFrame;
        StopListening();
    }
}
