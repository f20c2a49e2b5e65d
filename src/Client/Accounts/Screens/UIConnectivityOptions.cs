namespace tovo.Accounts;

/// <summary>The more menu's connectivity page, which links through the modals.</summary>
public sealed class UIConnectivityOptions : ConnectivityPage
{
    public override void OpenFBInfo() => UIModal.Instance.Show(Manager.uiModals.facebookModal);

    public override void OpenGPInfo() => UIModal.Instance.Show(Manager.uiModals.GooglePlayModal);

    protected override void OnEnabled()
    {
        UIMoreWindows.SetTitle("ConnectivityMenu");
        base.OnEnabled();
    }
}
