namespace tovo.UI;

/// <summary>Hears the back key while the focus ring is on its node, or on a control under it.</summary>
public sealed class CancelTrigger : Component
{
    public Action? cancel { get; set; }
    public bool disableCancelHandler { get; set; }

    public void OnCancel()
    {
        if (!disableCancelHandler)
            cancel?.Invoke();
    }
}
