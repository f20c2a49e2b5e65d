namespace tovo.UI;

/// <summary>
/// Windows lie under the named screens, so a screen that opens one turns invisible, with its overlay, until the history
/// is back where it was.
/// </summary>
public sealed class StepAsideForWindows : Component
{
    private int _depth;
    private bool _isAside;

    protected override void OnEnabled()
    {
        (_depth, _isAside) = (UIWindow.History.Count, false);
        WhileEnabled(UIWindow.ActiveWindow.Subscribe(Follow));
    }

    private void Follow(Node? window)
    {
        if (window == null || Get<BaseScreen>() is not { isVisible: true } screen)
            return;
        _depth = Math.Min(_depth, UIWindow.History.Count);
        // A switch between city and map passes through the history too, and covers nothing.
        var aside = UIWindow.History.Count > _depth && window.Get<UIMainView>() == null;
        if (aside == _isAside)
            return;
        _isAside = aside;
        (screen.canvasGroup.Alpha, screen.canvasGroup.BlocksInput) = (aside ? 0 : 1, !aside);
        screen.screenManager.FadeOverlay(shown: !aside, duration: 0);
    }
}
