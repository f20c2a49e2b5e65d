namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Adds the canvases, the registries and the managers of windows, modals, screens and toasts to the main scene.</summary>
    public void BuildUI(Node scene)
    {
        uiWindows = new UIWindows(uiLayers);
        uiModals = new UIModals(uiLayers);
        uiScripts = new UIScripts(uiLayers);
        uiComponents = new UIComponents(uiLayers, uiWindows);
        ScreenManager = new Node("ScreenManager", uiLayers.Screens.Node).Add<ScreenManager>();
        new Node("Chat Manager", scene).Add<ChatManager>();
        uiLayers.Modals.Node.Add<UIModal>();
        uiLayers.Toasts.Node.Add<UINotification>();
        uiLayers.Hud.Node.Add<UIManager>();
        new Node("Quest Helper", scene).Add<QuestHelper>();
        scene.AddChild(uiLayers.Root);
    }
}
