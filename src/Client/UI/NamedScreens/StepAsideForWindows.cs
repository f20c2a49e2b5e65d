namespace tovo.UI;

/// <summary>
/// Windows lie under the named screens, so a screen that opens one turns invisible, with its overlay, until the history
/// is back where it was or the screen is asked for again.
/// </summary>
public sealed class StepAsideForWindows : Component
{
    /// <summary>The history's length when the screen came up. It outlasts the screen's hiding behind another.</summary>
    private int _depth = int.MaxValue;
    private bool _isHidden;

    public bool IsAside { get; private set; }

    private BaseScreen Owner => Node.Require<BaseScreen>();

    public void ComeForward()
    {
        _depth = int.MaxValue;
        if (IsActiveAndEnabled)
            Follow(UIWindow.current);
    }

    public void Apply()
    {
        (Owner.canvasGroup.Alpha, Owner.canvasGroup.BlocksInput) = (_isHidden ? 0 : 1, !IsAside);
        // Or the first Escape would end its typing, out of sight.
        if (IsAside && TextField.Focused is { } field && field.Node.IsWithin(Node))
            field.Blur();
        if (!Owner.IsPopup)
            Owner.screenManager.FadeOverlay(shown: !_isHidden, duration: 0);
    }

    protected override void OnEnabled() => WhileEnabled(UIWindow.ActiveWindow.Subscribe(Follow));

    private void Follow(Node? window)
    {
        if (window == null && _depth != int.MaxValue)
            return;
        _depth = Math.Min(_depth, UIWindow.History.Count);
        // A switch between city and map passes through the history too, and covers nothing.
        var aside = UIWindow.History.Count > _depth && window?.Get<UIMainView>() == null;
        var floats = UIWindow.History.Count == _depth + 1 && window?.Get<IFloatsOverScreens>() != null;
        var hidden = aside && !floats;
        if ((aside, hidden) == (IsAside, _isHidden))
            return;
        (IsAside, _isHidden) = (aside, hidden);
        if (Owner.isVisible)
            Apply();
    }
}
