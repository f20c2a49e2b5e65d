/*
 * Open stores the timer in TimerPressed and shows the screen, and OnShow fills the timer display
 * and the list from it. A tap in the list reaches UseItem, which uses the item or buys it first.
 * The results come back as events: OnUseItem plays the sound and the effect, and
 * UpdateSpeedupWindow leads to SetupMultipleUse, which redraws the timer and offers more of the
 * item used last.
 */
namespace tovo.UI;

/// <summary>Shortens one running timer with items.</summary>
[NamedScreen("SpeedUps")]
public sealed partial class UIWindowSpeedup : SimpleTweenScreen
{
    private UISpeedUpItemsHelper _uiSpeedUpItemsHelper = null!;
    private UISpeedupQueueTimer TimerDisplay = null!;
    private Item? _lastUsedItem;

    /// <summary>The timer to speed up: an opener sets it before showing the screen.</summary>
    public static QueueTimer? TimerPressed { get; set; }

    /// <summary>
    /// Worked out anew on each read, because the time left and the stock change; it is 0 until an
    /// owned item has been used.
    /// </summary>
    private int MultipleUseCount => SpeedUpRules.MultipleUseCount(_lastUsedItem, TimerPressed);

    /// <summary>Two records of one timer count as the same.</summary>
    public static bool IsAbout(QueueTimer timer) =>
        TimerPressed is { } shown && shown.GetStringType() == timer.GetStringType();

    public static void Open(QueueTimer? timer)
    {
        TimerPressed = timer;
        GameManager.Instance.ScreenManager.Show<UIWindowSpeedup>();
    }

    /// <summary>A match speeds its timers up in a window of its own.</summary>
    public static void OpenInAnyMode(QueueTimer? timer)
    {
        if (GameManager.gameType == GameType.MainGame)
        {
            Open(timer);
            return;
        }
        UISpeedUpItemsBattleRoyale.timerPressed = timer;
        UIWindow.Show(GameManager.Instance.uiWindows.speedUpItemsBattleRoyale);
    }

    public void UseItem(Item item, int count)
    {
        if (item.ItemKind == ItemKind.MyItem)
        {
            // Remembered so that SetupMultipleUse can offer several of it; a purchase leaves the
            // earlier item in place.
            _lastUsedItem = item;
            GameManager.Instance.UseItem(item, (uint)count, TimerPressed);
        }
        else
        {
            // Kept in a local, because the callback may run later, when TimerPressed may already
            // hold another timer.
            var timer = TimerPressed;
            GoldSpending.Spend(item.GoldCost, () => GameManager.Instance.BuyAndUseItem(item, 1, timer));
        }
    }

    public void OnUseItem(Item item)
    {
        SoundManager.Instance.PlaySpeedupSound();
        // If the item's row is scrolled out of sight there is no cell, so only the sound plays.
        _uiSpeedUpItemsHelper.GetCell(item)?.ShowSpeedUpEffect(TimerDisplay, Node);
    }

    public void SetupMultipleUse()
    {
        TimerDisplay.UpdateTimer();
        _uiSpeedUpItemsHelper.EnableMultipleUse(_lastUsedItem, MultipleUseCount);
    }

    /// <summary>
    /// Subscribed once for the life of the screen, whereas the subscriptions in OnShow last only
    /// while it is shown.
    /// </summary>
    protected override void OnCreated() => _uiSpeedUpItemsHelper.OnUseItem += UseItem;

    protected override void OnShow()
    {
        UIWindow.ShowClean(null);
        WhileShown(GameManager.UpdateSpeedupWindow.Subscribe(SetupMultipleUse));
        WhileShown(GameManager.OnUseItem.Subscribe(OnUseItem));
        // Each tick of the timer brings the offered number down to what still fits.
        WhileShown(TimerDisplay.TimerTick.Subscribe(_ => _uiSpeedUpItemsHelper.Recount(MultipleUseCount)));
        TimerDisplay.DisplayTimer(SpeedUpRules.IsAnyTimerRunning ? TimerPressed : null);
        _uiSpeedUpItemsHelper.AddFreeSpeedUpItem(SpeedUpRules.OffersFreeFinish(TimerPressed) ? TimerPressed : null);
        _uiSpeedUpItemsHelper.AddVideoSpeedUpItem(SpeedUpRules.OffersVideo(TimerPressed) ? TimerPressed : null);
        // Comes after the offers and clears any several-at-once offer left from the last visit.
        _uiSpeedUpItemsHelper.Populate(Game.Instance.Items.GetSpeedUpByTimerPressedItems(TimerPressed));
    }

    protected override void OnHide()
    {
        TimerDisplay.DisplayTimer(null);
        // The next visit starts without an offer of several; TimerPressed keeps its value.
        _lastUsedItem = null;
    }
}
