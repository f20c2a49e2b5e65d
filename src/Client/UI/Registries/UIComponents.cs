namespace tovo.UI;

/// <summary>Objects of the HUD and the scene. An area adds its own in a partial file.</summary>
public sealed partial class UIComponents(UILayers layers, UIWindows windows)
{
    public Node uiRoot => layers.Root;
    public Node mainUI_Unity => layers.Hud.Node;
    public Node uiModalHolder => layers.Modals.Node;
    public Node overlayHolder => layers.Overlays.Node;
    public Node notificationHolder => layers.Toasts.Node;

    public Node mainGame => windows.mainGame;
    public Node battleRoyaleGame => windows.battleRoyaleGame;
    public Node cityView => windows.cityView;
    public Node kingdomView => windows.kingdomView;
    public Node newKingdomview => windows.newKingdomView;
}
