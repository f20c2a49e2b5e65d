/*
 * Runs the page that shows one report at a time. Show picks a method by the report's type; that
 * method calls Open, which reveals the right module, sets the texts and currentReport and shows
 * the window, and then fills the module where it takes data. OnEnabled works from currentReport to
 * tell the list window which message is active and to start the timers, and OnDisabled stops them.
 * The footer's map and copy buttons use coordinates stored by the last report that offered them.
 */
namespace tovo.Reports;

/// <summary>The page of one report. Each kind has a module of its own, which is built when it is first needed.</summary>
public sealed partial class UIReportDetails : ResourceLoaderHelper
{
    /// <summary>
    /// Delay before an unread report is marked as read; closing the page sooner stops the timer, so
    /// no request is sent.
    /// </summary>
    private const float ReadAfter = 0.5f;
    /// <summary>
    /// The battle module waits 0.1 at zero opacity, then fades for 0.2, so it is fully visible
    /// about 0.3 after the page is enabled.
    /// </summary>
    private const float FadeInAfter = 0.1f;
    private const float FadeInTime = 0.2f;

    private Node reportsDetailsHolder = null!;
    private ScrollView reportsScrollView = null!;
    private Label reportTitle = null!;
    private Label reportDetails = null!;
    private Label _date = null!;
    private Button goToMapButton = null!;
    private Button copyCoordonateButton = null!;
    private Timer? timeToMarkAsRead;
    private Timer? timeToShowMessages;
    /// <summary>
    /// Written only by OfferMap and kept across reports; Open hides the button, so an old value is
    /// out of reach until a new one is stored.
    /// </summary>
    private Vector3 goToMapCoords;
    private Vector2 battleReportCoords;

    public GameType type { get; init; }
    public Node thisPanel => Node;
    public Report? currentReport { get; private set; }

    private IReportWindow ListWindow => GameManager.Instance.uiScripts.MessageListOf(type);

    /// <summary>Opens any report, in the arena's form if it happened there or this is the arena's page.</summary>
    public void Show(Report report)
    {
        var isHome = type == GameType.MainGame;
        // Arms are tried from the top, so the guarded ones must precede the plain ones of the same
        // class: a BattleReport with isDefinedKingdom false, or one opened outside the main game,
        // falls to the Battle Royale arm. An unknown class throws here, before the page has
        // changed.
        Action show = report switch
        {
            BattleReport { isDefinedKingdom: true } battle when isHome => () => ShowBattleReport(battle),
            BattleReport battle => () => ShowBattleReportBattleRoyale(battle),
            GatherReport { isDefinedKingdom: true } gather when isHome => () => ShowGatherReport(gather),
            GatherReport gather => () => ShowGatherReportBattleRoyale(gather),
            ScoutReport { isDefinedKingdom: true } scout when isHome => () => ShowScoutReport(scout),
            ScoutReport scout => () => ShowScoutReportBattleRoyale(scout),
            FortReport fort => () => ShowFortReport(fort),
            MonsterReport monster => () => ShowMonsterReport(monster),
            ArenaClosedReport arena => () => ShowArenaResultReport(arena),
            TradeReport trade => () => ShowTradeReport(trade),
            KingTaxReport tax => () => ShowKingTaxReport(tax),
            UncollectedReport rest => () => ShowUncollectedReport(rest),
            EventPrizeReport prize => () => ShowEventPrizeReport(prize),
            AllianceEventPrizeReport prize => () => ShowAllianceEventPrizeReport(prize),
            ShopEventRewardReport tokens => () => ShowShopEventRewardsReport(tokens),
            ShopEventExchangeReport exchange => () => ShowShopExchangeReport(exchange),
            MiniWonderFirstOccupationRewardsReport occupation => () => ShowMiniWonderFirstOccupationReport(occupation),
            InviteReport invite => () => ShowInviteReport(invite),
            AllianceResearchDonationsReport donations => () => ShowAllianceResearchDonationsReport(donations),
            ShieldExpirationReport shield => () => ShowShieldReport(shield),
            SupplyExpirationReport supply => () => ShowSupplyReport(supply),
            StaminaRefundReport refund => () => ShowStaminaRefundReport(refund),
            KingdomPassExpiredRaport pass => () => ShowKingdomPassExpiredReport(pass),
            AllianceGiftLevelReport gifts => () => ShowAllianceGiftLevelReport(gifts),
            UnlockedAllianceResearchReport research => () => ShowUnlockAllianceResearchReport(research),
            _ => throw new ArgumentException($"No page for a report of type {report.Type}", nameof(report)),
        };
        show();
    }

    public void GoToMap() =>
        GameManager.Instance.GoToMapCoordinates(
            (int)goToMapCoords.X,
            (int)goToMapCoords.Y,
            (int)goToMapCoords.Z,
            smooth: false
        );

    public void CopyCoordinates() => GameManager.Instance.CopyCoordinates(battleReportCoords);

    public void MarkReportAsRead() => ReadReport(currentReport!);

    protected override void OnEnabled()
    {
        if (currentReport == null)
            return;
        ListWindow.activeMessageId = currentReport.Id;
        ListWindow.CloseQuickAction();
        // A report that is already read starts no timer, so the server is not asked again.
        if (!currentReport.IsRead)
            StartRoutine((timeToMarkAsRead = new(ReadAfter, repeat: false, MarkReportAsRead)).Start());
        if (currentReport is not BattleReport)
            return;
        // Only battles fade in. The module is made transparent at once, so that it does not flash
        // before the timer fires.
        battleReport.Opacity(0);
        timeToShowMessages = new(FadeInAfter, repeat: false, () => battleReport.Node.Fade(1, FadeInTime));
        StartRoutine(timeToShowMessages.Start());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        timeToMarkAsRead?.Stop();
        timeToShowMessages?.Stop();
        // During shutdown the list window is left alone, as reaching it goes through
        // GameManager.Instance.
        if (!GameManager.isShuttingDown)
            UIWindow.CheckAndHideWindow(ListWindow.thisPanel);
    }

    /// <summary>
    /// Takes the report as an argument, so the answer is handled for the report that was sent even
    /// if currentReport has changed since.
    /// </summary>
    private void ReadReport(Report report) =>
        Server.Ask(
            this,
            response => RequestManager.Instance.ReadReport(report.Id, response),
            accepted: _ => AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.readReport),
            refused: Server.Silently,
            answered: _ =>
            {
                if (report is MonsterReport monster)
                    GameManager.Instance.OfferRatingForMonsterReport(monster.MonsterLevel);
                else if (report is EventPrizeReport)
                    GameManager.Instance.OfferRatingForEventPrizeReport();
            }
        );

    private T Module<T>()
        where T : View, new() => Module(new T());

    /// <summary>
    /// Each module gets a hidden holder node of its own in reportsDetailsHolder; Open later reveals
    /// it by comparing nodes.
    /// </summary>
    private T Module<T>(T module)
        where T : View => new Node(typeof(T).Name).Grow().Hidden().In(reportsDetailsHolder).Add(module);

    /// <summary>Shows the page with this module alone, and without the map's buttons.</summary>
    /// <param name="headline">If not that of the report's row.</param>
    private void Open(Report report, View module, Headline? headline = null)
    {
        foreach (var holder in reportsDetailsHolder.Children)
            holder.SetActive(holder == module.Node);
        // Hidden on each opening, since the last report may have left them on; callers show them
        // again afterwards.
        goToMapButton.SetActive(false);
        copyCoordonateButton.SetActive(false);
        (reportTitle.Text, reportDetails.Text) = headline ?? Headline.Of(report);
        reportDetails.SetActive(reportDetails.Text.Length > 0);
        _date.Text = Utils.FormatTimeToLocalFromString(report.Timestamp);
        // Must be set before the window is shown, because OnEnabled reads it and does nothing
        // while it is null.
        currentReport = report;
        UIWindow.Show(thisPanel);
        reportsScrollView.ScrollToStart();
    }

    private void OpenWithoutSubtitle(Report report, View module) =>
        Open(report, module, Headline.Of(report) with { Body = "" });

    private void OfferMap(Vector2 position)
    {
        goToMapCoords = KingdomsHandler.GetDisplayCoordinatesWithKingdomVector(position);
        goToMapButton.SetActive(true);
    }

    private void Delete() => ListWindow.DeleteCurrentMessage();
}
