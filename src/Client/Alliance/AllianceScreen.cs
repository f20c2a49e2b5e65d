namespace tovo.Alliances;

/// <summary>A named screen that takes the alliance window's place, and brings that back when it is closed.</summary>
public abstract class AllianceScreen : BaseScreen
{
    private static Node _returnToScreen => GameManager.Instance.uiWindows.allianceProfile;

    public override void Close()
    {
        if (screenManager.Current != this)
            return;
        base.Close();
        screenManager.HideOverlay();
        UIWindow.Show(_returnToScreen);
    }

    public void ShowHideUIWindow(bool shown)
    {
        canvasGroup.Alpha = shown ? 1 : 0;
        // A screen that has opened above this one has the overlay now.
        if (shown || screenManager.Current == null)
            screenManager.FadeOverlay(shown, duration: 0);
    }

    protected override void OnShow() => ShowHideUIWindow(!IsAside);

    protected override void OnHide() => ShowHideUIWindow(false);
}
