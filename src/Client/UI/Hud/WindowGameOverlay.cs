namespace tovo.UI;

/// <summary>What lies over the city and the map between header and footer: the timer queue and the side buttons.</summary>
public sealed partial class WindowGameOverlay : WindowScript
{
    public static WindowGameOverlay Instance { get; private set; } = null!;

    // TODO(chat): make the full chat window
    public ShowHideComponent? chatFullWindow { get; set; }

    private static GameManager Manager => GameManager.Instance;

    public void BlockTopArea(bool block) => Block(_topCanvasGroup, block);

    public void BlockMiddleArea(bool block) => Block(_middleCanvasGroup, block);

    public void BlockBottomArea(bool block) => Block(_bottomCanvasGroup, block);

    public void ShowChatFullWindow() => chatFullWindow?.Show();

    public void HideChatFullWindow() => chatFullWindow?.Hide();

    // TODO(chat): GameManager.OpenMail
    public void OnMailButtonPressed() => Manager.ShowComingSoonNotification();

    // TODO(map): MapManager.ChangeMapZoomLevel; follow its zoom level with UpdateZoomButtonImage, and CameraSizeTrigger with PingZoomButton
    public void OnChangeMapZoomButtonPressed() => Manager.ShowComingSoonNotification();

    /// <param name="zoomLevel">From 0, the nearest, to 3; only these two change the picture.</param>
    public void UpdateZoomButtonImage(int zoomLevel)
    {
        if (zoomLevel is 0 or 3)
            _changeMapZoomButtonImage.SpriteName = zoomLevel == 0 ? "zoom-out" : "zoom-in";
    }

    public void PingZoomButton()
    {
        var image = _changeMapZoomButtonImage.Node;
        image.KillTweens(complete: true);
        image.PunchScale(new Vector3(0.4f), 0.2f).OnComplete(_changeMapZoomButtonImage.ShineOnce);
    }

    public void OnUpdateUnreadMessages(int count)
    {
        var game = Game.Instance;
        MailButton.UpdateNotificationCount(game.UnreadConversations + game.UnreadReports + game.UnreadSystemMessages);
    }

    public void OnBuildMenuOpenAction(bool open)
    {
        if (open)
        {
            UIManager.Instance.HideFooter();
            UIManager.Instance.HideChatPreview();
            _cityLeftOverlay.Hide();
        }
        else
        {
            UIManager.Instance.ShowFooter();
            ShowCityControls();
        }
    }

    /// <summary>Brings back the build button, and the chat preview unless the tutorial runs.</summary>
    public void ShowCityControls()
    {
        if (!UIManager.Instance.IsTutorialActive)
            UIManager.Instance.ShowChatPreview();
        _cityLeftOverlay.Show();
    }

    public void ShowTopMenuFor(GameView view)
    {
        CityMenu.SetActive(view == GameView.City);
        KingdomMenu.SetActive(view == GameView.Kingdom);
    }

    public void ShowQueueFor(GameType mode)
    {
        Queue.SetActive(mode == GameType.MainGame);
        BattleRoyaleQueue.SetActive(mode == GameType.BattleRoyale);
    }

    protected override void OnAttached()
    {
        Instance = this;
        base.OnAttached();
    }

    protected override void OnStarted()
    {
        var game = Game.Instance;
        WhileAlive(GameManager.IsMailWindowOpen.Subscribe(isOpen => MailButton.SetActive(!isOpen)));
        WhileAlive(
            Observable
                .Merge(game.UnreadReportsProperty, game.UnreadConversationsProperty, game.UnreadSystemMessagesProperty)
                .Subscribe(OnUpdateUnreadMessages)
        );
    }

    protected override void OnEnabled()
    {
        WhileEnabled(
            () => GameManager.UpdateMarchMenu += ShowMarchButtons,
            () => GameManager.UpdateMarchMenu -= ShowMarchButtons
        );
        WhileEnabled(
            () => GameManager.UpdateIncomingMarches += ShowMarchButtons,
            () => GameManager.UpdateIncomingMarches -= ShowMarchButtons
        );
    }

    private static void Block(List<Panel> area, bool block) => area.ForEach(part => part.Interactable = !block);

    // TODO(store): open the store, and give the button its offers (GoldButton.CheckForNotifications, by CheckForGoldButtonUpdates)
    private static void OpenStore() => Manager.ShowComingSoonNotification();

    // TODO(alliance): open uiWindows.helpRequests
    private static void OpenHelpRequests() => Manager.ShowComingSoonNotification();

    // TODO(marches): open uiWindows.uiMarchMenuPanel
    private static void OpenMarchMenu() => Manager.ShowComingSoonNotification();

    // TODO(marches): open the list of incoming marches
    private static void OpenIncomingMarches() => Manager.ShowComingSoonNotification();

    private void ShowMarchButtons()
    {
        MarchMenuButton.SetActive(MarchManager.HasActiveMarches);
        IncomingMarchButton.SetActive(Manager.HasIncomingMarchWarning);
    }
}
