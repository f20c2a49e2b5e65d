namespace tovo.Store;

/// <summary>The HUD's way into the store. It carries the store's marks, and shines while there are promotions.</summary>
public sealed class GoldButton : View
{
    private CounterBadge _redDot = null!;
    private Node _plusSign = null!;
    private Image _uiShiny = null!;
    private Tween _scaleAnimation = null!;
    private int? _markedGifts;

    public void CheckForNotifications()
    {
        if (!GameManager.HasInstance)
            return;
        _markedGifts = UIStorePacks.WaitingGifts;
        var store = GameManager.Instance.uiScripts.uiStorePacks;
        // Asked once, since a new list of subscriptions marks its tab for one check only.
        var hasMarks = store.AnyActiveNotifications();
        _redDot.SetActive(hasMarks);
        _plusSign.SetActive(!hasMarks);
        _redDot.Label.Text = UIStorePacksTabButton.MarkText(store.NotificationCount(), store.HasExclamationMark());
    }

    public void GameManagerOnUpdateStorePacks()
    {
        _uiShiny.Shines = false;
        _scaleAnimation.Rewind();
        Invoke(ShineIfPromoting, 1);
    }

    protected override Node Build()
    {
        Node.Add<UIGoldButton>();
        var button = Theme.HudButton("hud_store", "Store", UIStorePanel.Open, Tone.Gold);
        button.Face.With(_redDot = Theme.Badge(), _plusSign = Theme.Plus(48).Anchor(Align.TopRight, 10, 8));
        _uiShiny = button.Face.Find("Icon")!.Require<Image>();
        _scaleAnimation = _uiShiny
            .Node.TweenScale(1.12f, 0.7f)
            .SetEase(Ease.InOutSine)
            .SetLoops(-1, LoopType.Yoyo)
            .Pause();
        return button;
    }

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.UpdateStorePacks.Subscribe(GameManagerOnUpdateStorePacks));
        KeepUpToDate(FollowGifts);
    }

    // The HUD exists under the splash, but the player first sees it when he is logged in. The packs come by a push.
    protected override void OnStarted() => GameManager.Instance.StartRoutine(CheckOnceShown());

    private IEnumerator CheckOnceShown()
    {
        yield return Wait.Until(() =>
            GameManager.Instance.IsLoggedIn && Game.Instance.InAppPurchaseStoreItems.Count > 0
        );
        Invoke(CheckForNotifications, 1);
    }

    // Midnight brings new ones, and the HUD's chest is collected without the store.
    private void FollowGifts()
    {
        if (_markedGifts is { } marked && marked != UIStorePacks.WaitingGifts)
            CheckForNotifications();
    }

    private void ShineIfPromoting()
    {
        if (!Game.Instance.InAppPurchaseStoreItems.Exists(pack => pack.StoreSection == StoreSection.Promos))
            return;
        _uiShiny.Shines = true;
        _scaleAnimation.Play();
    }
}
