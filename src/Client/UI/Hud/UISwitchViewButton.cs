namespace tovo.UI;

/// <summary>The switch between city and kingdom. Under a window, it leads back to the view it covers.</summary>
public sealed class UISwitchViewButton : View
{
    private ViewSwitchFace _face = null!;

    public void SwitchGame() => GameManager.Instance.SwitchGameView();

    protected override Node Build() => _face = Node.With<ViewSwitchFace>().Do(_ => Theme.Pressable(Node, SwitchGame));

    protected override void OnEnabled()
    {
        Action check = GameManager.Instance.CheckSwitchButtonState;
        WhileEnabled(UIWindow.OpenWindow.Subscribe(check));
        WhileEnabled(UIWindow.CloseWindow.Subscribe(check));
        WhileEnabled(GameManager.ActiveGameViewProperty.Subscribe(_face.LeadAwayFrom));
    }
}
