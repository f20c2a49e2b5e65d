namespace tovo.Accounts;

/// <summary>The more menu's account page.</summary>
public sealed class UIMyAccount : AccountPage
{
    protected override void OnEnabled()
    {
        UIMoreWindows.SetTitle("Accounts");
        base.OnEnabled();
    }
}
