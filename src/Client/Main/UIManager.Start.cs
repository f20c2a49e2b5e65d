/*
 * Sets up the UI in two steps: attaching publishes the manager as Instance and builds the HUD, the
 * window container and the hidden blocking canvas, and starting subscribes to the state that the
 * UI follows.
 */
namespace tovo.UI;

public sealed partial class UIManager
{
    protected override void OnAttached()
    {
        Instance = this;
        CanvasGroup = Node.GetOrAdd<Panel>();
        BuildHud();
        WindowsContainer = new Node("Windows Container", Node);
        BlockingCanvasRef = GameManager.Instance.uiLayers.Blocking.AddHidden("Blocking Canvas");
        BlockingCanvasRef.Add<Unity_BlockCollider>();
    }

    protected override void OnStarted()
    {
        // The handlers drop the new value, so HandleUi is told only that something changed, not
        // which of the three it was.
        WhileAlive(UIModal.Instance.IsModalOpen.Subscribe(_ => HandleUi()));
        WhileAlive(UIWindow.ActiveWindow.Subscribe(_ => HandleUi()));
        WhileAlive(GameManager.ActiveGameViewProperty.Subscribe(_ => HandleUi()));
        FollowMarches();
        WatchGestures();
        StartTutorialMachines();
    }

    private void WatchGestures()
    {
        var gestures = new Node("Gestures", Node);
        gestures.Add(new MetricsDrag { m_Type = MetricsDrag.DragView.City });
        gestures.Add(new MetricsDrag { m_Type = MetricsDrag.DragView.Kingdom });
        gestures.Add(new MetricsPinch { m_Type = MetricsPinch.PinchView.City });
        gestures.Add(new MetricsPinch { m_Type = MetricsPinch.PinchView.Kingdom });
    }
}
