namespace tovo.UI;

/// <summary>
/// The switch between city and kingdom. It keeps its look beside a page, where it takes no presses: what
/// <see cref="GameManager.ActiveGameView"/> tells is then the way back from the page.
/// </summary>
public sealed class UISwitchViewButton : View
{
    /// <summary>The second of two quick clicks means the way that the first has taken, and not the way back.</summary>
    private const float DoubleClickTime = 0.5f;

    private ViewSwitchFace _face = null!;
    private double _pressedAt = double.NegativeInfinity;

    public void SwitchGame()
    {
        var isRepeated = Clock.RealTime - _pressedAt < DoubleClickTime;
        _pressedAt = Clock.RealTime;
        if (!isRepeated)
            GameManager.Instance.SwitchGameView();
    }

    protected override Node Build() => _face = Node.With<ViewSwitchFace>().Do(_ => Theme.Pressable(Node, SwitchGame));

    protected override void OnEnabled()
    {
        Action check = GameManager.Instance.CheckSwitchButtonState;
        WhileEnabled(UIWindow.OpenWindow.Subscribe(check));
        WhileEnabled(UIWindow.CloseWindow.Subscribe(check));
        WhileEnabled(GameManager.Instance.onViewSwitched.Subscribe(ShowWay));
        ShowWay();
    }

    private void ShowWay() => _face.LeadAwayFrom(GameManager.inCityView ? GameView.City : GameView.Kingdom);
}
