/*
 * Shows the player's alliance and keeps it current while the screen is enabled. OnEnabled first
 * paints what is already known, then subscribes UpdateDisplay to alliance updates, and only then
 * asks for fresh data, on a timer and on events as well. ShowState, run through KeepUpToDate,
 * covers what comes from the player's rank and the game state: rallies, gifts, help and donations.
 * The other methods open screens for the tiles and buttons. The static selectedAlliance is shared
 * with the recruitment pages, which read its status and write it back.
 */
namespace tovo.Alliances;

/// <summary>The home of the player's alliance: who they are, and the way to all that they do together.</summary>
public sealed partial class UIAllianceProfile : View
{
    private Label allianceLeader = null!;
    private Label alliancePower = null!;
    private Label members = null!;
    private Label allianceName = null!;
    private Label allianceGiftLevel = null!;
    private Button manageAllianceButton = null!;
    private ScrollView scrollView = null!;
    private CounterBadge giftsNotification = null!;
    private CounterBadge helpNotification = null!;
    private CounterBadge donationNotification = null!;
    private Button countryFlagButton = null!;
    private Image countryFlag = null!;
    private Node rallyButtonTableContainer = null!;
    private Node offensiveRallyButton = null!;
    private Node defensiveRallyButton = null!;
    private Node rallyButton = null!;
    private AllianceCrest _crest = null!;
    private Node _hall = null!;

    /// <summary>The alliance last shown, which the management, member and flag screens read.</summary>
    public static Alliance? selectedAlliance { get; set; }

    private static GameManager Manager => GameManager.Instance;
    private static Game State => Game.Instance;

    /// <summary>
    /// Stores the alliance before anything else, so a null also reaches the screens that read
    /// selectedAlliance. With null the labels keep their old texts, because the method leaves after
    /// ShowClean.
    /// </summary>
    public void UpdateDisplay(Alliance? alliance)
    {
        selectedAlliance = alliance;
        if (alliance == null)
        {
            UIWindow.ShowClean(null);
            return;
        }
        allianceLeader.Text = alliance.Leader;
        allianceName.Text = alliance.TaggedName;
        members.Text = $"{alliance.Members}";
        alliancePower.Text = Utils.FormatNumber(alliance.Power);
        _crest.Show(alliance.Acronym);
        countryFlag.ShowFlag(alliance.CountryCode);
    }

    /// <summary>
    /// The menu tile needs just the building, while the shortcuts in CheckRalliesStatus also need a
    /// rally to be under way.
    /// </summary>
    public void CheckButtons() => rallyButton.SetActive(State.hasHallOfWarBuilding);

    public void CheckRalliesStatus()
    {
        offensiveRallyButton.SetActive(State.hasHallOfWarBuilding && State.Rallies.Count > 0);
        defensiveRallyButton.SetActive(State.hasHallOfWarBuilding && State.DefensiveRallies.Count > 0);
        // Reads the two buttons set just above, so it must come after them. With the hall built,
        // two offensive rallies and no defensive one, the row shows a single button and the banner
        // shrinks to 290; with no rallies the row goes and the banner takes 380.
        rallyButtonTableContainer.SetActive(offensiveRallyButton.Active || defensiveRallyButton.Active);
        // The whole menu stays in sight.
        _hall.Height(rallyButtonTableContainer.Active ? 290 : 380);
    }

    public void CheckAllianceGifts()
    {
        allianceGiftLevel.Text = Localization.Fact("GiftLevel", State.AllianceGiftLevel);
        giftsNotification.Count = State.AvailableAllianceGifts;
    }

    public void CheckHelpNotification() => helpNotification.Count = State.getHelpRequests().Count;

    public void CheckDonationNotification() => donationNotification.Count = State.DonationChances;

    public void ShowOffensiveRallies() => ShowRallies(hall => hall.warRallyTab);

    public void ShowDefensiveRallies() => ShowRallies(hall => hall.defenseRallyTab);

    /// <summary>
    /// A null tile id means that the player has no marketplace, and a notice then takes the place
    /// of the building screen.
    /// </summary>
    public void TradeResources()
    {
        if (GameManager.GetBuildingTileId(BuildingsTypes.MARKETPLACE) is { } tile)
            BuildingScreens.OpenDetails(tile);
        else
            UINotification.Instance.ShowTerms("NoTradeHouseTitle", "NoTradeHouseMessage");
    }

    public void ShowResearchTree() => Manager.ScreenManager.Show<UIAllianceResearch>(force: true);

    public void ShowAllianceWarehouse() => Manager.ScreenManager.Show<UIAllianceWarehouse>(force: true);

    public void MailAll() => Manager.ComposeMessage(new DestinationUser().SetToAlliance());

    public static void ChangeCountryFlag() => UIChangeCountryFlagModal.Open(forAlliance: true);

    /// <summary>
    /// Research and warehouse open through the ScreenManager, not through UIWindow, so this window
    /// steps back itself when either appears. Other screens leave it in place.
    /// </summary>
    public void OnShow(BaseScreen screen)
    {
        if (screen is UIAllianceResearch or UIAllianceWarehouse)
            UIWindow.GoBack();
    }

    /// <summary>
    /// The remembered alliance is reused only if its ID matches the player's AllianceId. After a
    /// move from alliance 5 to 9, the old one gives way to a blank with ID 0, which UpdateDisplay
    /// also stores as selectedAlliance.
    /// </summary>
    protected override void OnEnabled()
    {
        scrollView.ScrollToStart();
        // What is known already stands until the reply.
        UpdateDisplay(
            selectedAlliance is { } known && known.ID == State.User.AllianceId
                ? known
                : new Alliance(0, "", "", 0, "", 0)
        );
        // Subscribing comes before GetAlliance below, so that UpdateDisplay is already listening
        // when the answer arrives.
        WhileEnabled(GameManager.UpdateAlliance.Subscribe(UpdateDisplay));
        var screens = Manager.ScreenManager;
        WhileEnabled(screens.onScreenShow.Subscribe(OnShow));
        WhileEnabled(GameManager.AllianceChanged.Subscribe(AskAgain));
        WhileEnabled(Response.UpdatePower.Subscribe(AskAgain));
        // The first delay equals the interval because GetAlliance is called directly below; a
        // shorter delay would ask twice in quick succession.
        Repeat(AskAgain, MemberList.AskAgainAfter, MemberList.AskAgainAfter);
        Manager.GetAlliance();
        KeepUpToDate(ShowState);
    }

    /// <summary>
    /// Stops the repeated request begun in OnEnabled. The subscriptions were made through
    /// WhileEnabled and need no line here.
    /// </summary>
    protected override void OnDisabled() => CancelInvoke(AskAgain);

    /// <summary>
    /// Timer and events call this, not the player, so it passes loader: false, unlike the first
    /// request in OnEnabled.
    /// </summary>
    private static void AskAgain() => Manager.GetAlliance(loader: false);

    /// <summary>
    /// The flag asks for exactly the leader's rank, whereas managing asks for Officer or higher,
    /// which relies on ranks being ordered from low to high.
    /// </summary>
    private void ShowState()
    {
        // Only the control is switched off: a flag must not turn grey.
        countryFlagButton.Enabled = AllianceRanks.Own == AllianceRanks.Leader;
        manageAllianceButton.SetActive(AllianceRanks.Own >= AllianceRanks.Officer);
        CheckButtons();
        CheckRalliesStatus();
        CheckAllianceGifts();
        CheckHelpNotification();
        CheckDonationNotification();
    }

    private static void ShowGifts() => UIWindow.Show(Manager.uiScripts.uiAllianceGifts);

    private static void ShowStore() => UIWindow.Show(Manager.uiScripts.uiAllianceStore);

    /// <summary>
    /// Does nothing without a Hall of War. The tab comes as a function because the panel that holds
    /// the toggles is looked up only after the details have been opened.
    /// </summary>
    private static void ShowRallies(Func<UIHallOfWarWindow, Toggle> tab)
    {
        if (GameManager.GetBuildingTileId(BuildingsTypes.HALL_OF_WAR) is not { } tile)
            return;
        BuildingScreens.OpenDetails(tile);
        tab(
            Manager
                .uiScripts.uiBuildingDetails.contentType.PanelOf(BuildingsTypes.HALL_OF_WAR)
                .Require<UIHallOfWarWindow>()
        ).IsOn = true;
    }

    private static void ShowMembers(Action<UIMemberManager> chooseView)
    {
        chooseView(Manager.uiScripts.uiMemberManager);
        UIWindow.Show(Manager.uiWindows.allianceMembersViews);
    }

    /// <summary>
    /// A king is turned away before any question is asked.
    /// </summary>
    private static void AskToLeave()
    {
        if (UseItemConditions.IsKing)
        {
            UINotification.Instance.ShowTerms("LeaveAlliance", "ErrorWonderKingCannotLeaveAlliance");
            return;
        }
        // The order matters: a leader who is the sole member gets the last-member question, not
        // the leader's. If selectedAlliance is null the first test is false and rank decides.
        var question =
            selectedAlliance?.Members == 1 ? "LeaveAllianceLastQuestion"
            : AllianceRanks.Own == AllianceRanks.Leader ? "LeaveAllianceLeaderQuestion"
            : "LeaveAllianceQuestion";
        // Any one of the three adds a second line to the question. A leader of 30 members with one
        // active reinforcement sees the leader's question followed by the warning that troops go
        // home.
        var isInLeague =
            MarchManager.OffensiveRalliesInvolved > 0
            || Game.Instance.ActiveReinforcements.Count > 0
            || UseItemConditions.HasGuests;
        UIGeneralModalWithConfirmation.Ask(
            Localization.Get("LeaveAlliance"),
            Localization.Get(question) + (isInLeague ? "\n" + Localization.Get("LeaveAllianceSendsTroopsHome") : ""),
            Manager.LeaveAlliance
        );
    }
}
