namespace tovo.UI;

/// <summary>A named screen's back button, which can take the dim overlay away at once.</summary>
public sealed class UIBackButton : UICloseWindowButton
{
    public bool ShouldHideOverlay { get; set; }

    public override void OnClick()
    {
        base.OnClick();
        if (ShouldHideOverlay)
            ServiceLocator.Get<ScreenManager>().HideOverlay();
    }
}
