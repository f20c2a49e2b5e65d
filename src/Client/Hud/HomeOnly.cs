namespace tovo.UI;

/// <summary>Veils a part of the HUD during a battle royale. The part stays active, and keeps its place and its state.</summary>
public sealed class HomeOnly : Component
{
    private Panel _panel = null!;

    public static Node Around(Node part) => Ui.Stack(part).Add<HomeOnly>().Node;

    protected override void OnAttached() => _panel = Node.GetOrAdd<Panel>();

    protected override void OnLateUpdate()
    {
        var isHome = GameManager.activeGameModeView != GameManager.Instance.uiWindows.battleRoyaleGame;
        (_panel.Alpha, _panel.BlocksInput) = (isHome ? 1 : 0, isHome);
    }
}
