/*
 * Announces which view is showing and keeps the footer's counters up to date. The view
 * subscription lasts as long as the footer lives, the counters' only while it is enabled.
 */
namespace tovo.UI;

/// <summary>The bottom of the HUD: the switch between city and kingdom, and the main menus.</summary>
public sealed partial class GameFooter() : SlidingPanel(new Vector2(0, -240))
{
    public event Action? onCityVisible;
    public event Action? onMapVisible;

    private static GameManager Manager => GameManager.Instance;

    /// <summary>
    /// Reports the current view and does not change it, as it runs on onViewSwitched.
    /// </summary>
    public void SwitchGameView() => (GameManager.inCityView ? onCityVisible : onMapVisible)?.Invoke();

    protected override void OnStarted() => WhileAlive(Manager.onViewSwitched.Subscribe(SwitchGameView));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        WhileEnabled(GameManager.UpdateCompletedQuests.Subscribe(missionsButton.UpdateNotificationCount));
        // The event's own value is ignored and the badge shows the sum over all recent items.
        WhileEnabled(
            GameManager.UpdateRecentItems.Subscribe(_ =>
                itemsButton.UpdateNotificationCount(GameManager.RecentItems.Values.Sum())
            )
        );
    }

    private static void OpenItems() => Manager.ScreenManager.Show<UIWindowInventory>();

    private static void OpenMore() => UIWindow.ShowClean(Manager.uiScripts.uiMoreMenu);
}
