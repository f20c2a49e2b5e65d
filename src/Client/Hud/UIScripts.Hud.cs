/*
 * Forwards to the overlay's two queues and to the windows of the more menu.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIQueue uiQueue => WindowGameOverlay.Instance.Queue;
    public UIQueueBattleRoyale uiBattleRoyaleQueue => WindowGameOverlay.Instance.BattleRoyaleQueue;
    public UIMoreMenu uiMoreMenu => Window<UIMoreMenu>();
    public UIMoreWindows uiMoreWindows => Window<UIMoreWindows>();
}
