/*
 * Keeps the footer's switch button and notification counts in step with the game, and opens the
 * menus behind its buttons. A view switch in GameManager reaches SwitchGameView, which turns the
 * button and raises the event for the view now shown. That subscription lasts as long as the
 * footer lives, while the counts are followed only while it is enabled.
 */
namespace tovo.UI;

/// <summary>The bottom of the HUD: the switch between city and kingdom, and the main menus.</summary>
public sealed partial class GameFooter() : SlidingPanel(new Vector2(0, -240))
{
    public event Action? onCityVisible;
    public event Action? onMapVisible;

    private static GameManager Manager => GameManager.Instance;

    public void SwitchGameView()
    {
        // The button is told the view the player is in, and leads to the other one.
        _switchViewButton.LeadAwayFrom(GameManager.inCityView ? GameView.City : GameView.Kingdom);
        (GameManager.inCityView ? onCityVisible : onMapVisible)?.Invoke();
    }

    public void SetCommandersButtonVisibility() => commandersButton.SetActive(Game.Instance.MultipleHeroesEnabled);

    protected override void OnStarted()
    {
        // Held in a local so that the handler is removed from the same manager it was added to,
        // whatever Instance returns by then.
        var manager = Manager;
        manager.onViewSwitched += SwitchGameView;
        WhileAlive(Disposable.Create(() => manager.onViewSwitched -= SwitchGameView));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        WhileEnabled(GameManager.UpdateCompletedQuests.Subscribe(missionsButton.UpdateNotificationCount));
        WhileEnabled(
            GameManager.UpdateRecentItems.Subscribe(_ =>
                itemsButton.UpdateNotificationCount(GameManager.RecentItems.Values.Sum())
            )
        );
    }

    // TODO(heroes): show "Commander Description" set up for GetFirstUnseenCommanderId, or with none "Commanders Fullscreen"
    private static void OpenCommanders() => Manager.ShowComingSoonNotification();

    // TODO(quests): UIWindow.ShowClean(uiWindows.recommendedQuests)
    private static void OpenMissions() => Manager.ShowComingSoonNotification();

    private static void OpenItems() => Manager.ScreenManager.ShowScreen("Inventory", force: false);

    // TODO(alliance): start GameManager.LaunchJoinAllianceOrAllianceWindow
    private static void OpenAlliance() => Manager.ShowComingSoonNotification();

    private static void OpenMore() => UIWindow.ShowClean(Manager.uiScripts.uiMoreMenu);
}
