namespace tovo.UI;

/// <summary>A window button of the newer screens, which offers itself as the current window when there is none.</summary>
public sealed class UnityUIWindowButton : UIWindowButton
{
    protected override void OnStarted()
    {
        if (Node.GetInParents<Panel>() is { } panel && panel.Get<NotAnActiveWindow>() == null)
            UIWindow.Add(Node);
    }
}
