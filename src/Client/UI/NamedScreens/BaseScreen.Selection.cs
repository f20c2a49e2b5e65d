namespace tovo.UI;

// Where the focus ring goes on a screen.
public abstract partial class BaseScreen
{
    /// <summary>Selected as the screen opens; its first control when not set.</summary>
    public Node? defaultSelection { get; set; }

    /// <summary>What the back key selects or presses: unless set, the back or close button that nothing covers.</summary>
    public Node? cancelSelection
    {
        get => field ?? Node.GetAllInChildren<UICloseWindowButton>().FirstOrDefault(it => Navigator.CanReach(it));
        set;
    }

    /// <summary>What was selected when another screen covered this one.</summary>
    public Node? selectedObject { get; set; }

    public static Node? FindFirstEnabledSelectable(Node gameObject) =>
        gameObject
            .GetAllInChildren<Control>()
            .FirstOrDefault(control => control is { IsSelectable: true, IsUsable: true });

    public void SelectOrInvokeButton(Node go)
    {
        if (screenManager.instantCancelButton || screenManager.touchMode || Navigator.Selected == go)
            Navigator.Submit(go);
        else
            SetSelected(go);
    }

    public void SetSelected(Node? go)
    {
        if (!screenManager.touchMode)
            Navigator.Select(go);
    }

    private void ArmCancelTriggers()
    {
        Node.GetOrAdd<CancelTrigger>();
        foreach (var trigger in Node.GetAllInChildren<CancelTrigger>(includeInactive: true))
            trigger.cancel = Cancel;
    }

    private void Cancel()
    {
        if (cancelSelection is { } button)
            SelectOrInvokeButton(button);
        else
            OnBackKey();
    }

    // At the frame's end, when the screen has filled itself and is laid out.
    private IEnumerator SelectAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        if (this.IsAlive() && canvasGroup.Interactable)
            SetSelected(
                new[] { selectedObject, defaultSelection }.FirstOrDefault(Navigator.CanReach)
                    ?? FindFirstEnabledSelectable(Node)
            );
    }
}
