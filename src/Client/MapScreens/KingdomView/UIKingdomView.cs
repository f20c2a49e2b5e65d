namespace tovo.MapScreens;

/// <summary>
/// The map's place in the window history. Its menu lies outside the HUD, and so can hide that; like the HUD it stays
/// beside a page.
/// </summary>
public sealed class UIKingdomView : UIMainView, IHasOverlay
{
    public UIKingdomViewTopMenu TopMenu { get; private set; } = null!;

    /// <summary>The back key leaves the full-screen mode.</summary>
    public bool CloseOverlay() => TopMenu.RestoreInterface();

    protected override void OnAttached() => TopMenu = Node.With<UIKingdomViewTopMenu>().Hidden().In(Node.Parent!);
}
