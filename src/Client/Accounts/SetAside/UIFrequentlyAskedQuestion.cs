namespace tovo.Accounts;

/// <summary>A question of <see cref="UISupport"/>, whose windows make way for the answer.</summary>
public sealed class UIFrequentlyAskedQuestion : UIFaqQuestionItem
{
    public override void ShowFAQOverlay()
    {
        base.ShowFAQOverlay();
        var manager = GameManager.Instance;
        UIWindow.CheckAndHideWindow(manager.uiWindows.faqOverlay);
        UIWindow.CheckAndHideWindow(manager.uiWindows.moreWindows);
        UIWindow.CheckAndHideWindow(manager.uiScripts.uiMoreMenu);
    }
}
