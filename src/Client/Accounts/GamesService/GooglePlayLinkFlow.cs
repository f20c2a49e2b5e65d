namespace tovo.Accounts;

/// <summary>
/// Links the account to a games-service identity, or switches to the kingdom that the identity leads to. The stage
/// that it has reached survives hiding and re-logins, for as long as the account and its link stay the same.
/// </summary>
public abstract partial class GooglePlayLinkFlow : View
{
    private bool isConnectedToGooglePlay;
    private bool showConnectionFailed;
    private string googleplayTempUserId = "";
    private string googleplayName = "";
    private int? googleplayKingdom;
    private (int UserId, string LinkedId) _askedIn;

    public GooglePlayConnectionStatus status { get; private set; }

    /// <summary>The identity that the account is linked to, or empty.</summary>
    public static string googlePlayUserID => AccountManager.GooglePlayUserId;

    protected static GameManager Manager => GameManager.Instance;

    private static (int, string) Situation => (Game.Instance.User?.Id ?? 0, googlePlayUserID);

    public bool ShouldShowPanel() => !IsActiveAndEnabled && isConnecting();

    public bool isConnecting() => StageView != null && _askedIn == Situation;

    public void IntroButtonOnClick() => Manager.SocialAuthenticateAnew(PlayGamesConnectionType.Normal);

    /// <param name="tokenId">The server auth code.</param>
    public void GooglePlayLoginCallback(string userId, string tokenId, PlayGamesConnectionType connectionType)
    {
        if (userId == "" && tokenId == "")
            ShowFailedConnectWindow();
        else if (connectionType == PlayGamesConnectionType.Login)
        {
            AccountManager.IsGPAuthentificated = true;
            Manager.InitGame(new LoginParams().SetGoogleInfo(userId, tokenId), false);
        }
        else
        {
            (googleplayTempUserId, showConnectionFailed) = (userId, true);
            if (googlePlayUserID == userId)
                ShowConnectWindow(false);
            else
            {
                Manager.BlockUI();
                Manager.GooglePlayLinkAccount(userId, tokenId, ShowFailedConnectWindow, ConnectLogic);
            }
        }
    }

    /// <summary>Warns first if nothing would lead back to the account that is left.</summary>
    public void SwitchAccounts()
    {
        if (AccountManager.IsLoggedIn())
            Login();
        else
            Enter(GooglePlayConnectionStatus.LoseAccount);
    }

    public void Login()
    {
        Manager.BlockUI();
        Manager.ISwitchGooglePlayAccount(ShowFailedConnectWindow, ShowConnectWindow);
    }

    public void OnCloseModal()
    {
        var isAbandoned = !isConnectedToGooglePlay && (showConnectionFailed || isConnecting());
        status = GooglePlayConnectionStatus.Cancel;
        if (!isAbandoned)
            return;
        AccountManager.IsGPAuthentificated = false;
        if (Manager.isSocialAuthenticated)
            Manager.SocialSignOut();
        else
            AccountManager.AnnounceLinks();
        if (showConnectionFailed)
            ShowFailureToast();
    }

    public virtual void ShowModal(Node subModal) => container.ShowOnly(subModal);

    public void ShowConnectWindow(bool reloadScene)
    {
        AccountManager.IsGPAuthentificated = isConnectedToGooglePlay = true;
        GamesPreferences.NoteLink(AccountManager.GooglePlayUserId = googleplayTempUserId);
        AccountManager.AnnounceLinks();
        if (reloadScene)
            Manager.InitGame();
        else
            Manager.UnBlockUI();
        status = GooglePlayConnectionStatus.Succes;
        UINotification.Instance.ShowTerms(
            "SuccesfulConnectedGooglePlay",
            "ConnectedSuccesfulInfo1",
            AccountWidgets.GamesIcon
        );
        ReturnToMainView();
        Manager.CheckCompletedAchievments();
    }

    public void ShowFailedConnectWindow()
    {
        Manager.UnBlockUI();
        status = GooglePlayConnectionStatus.Failed;
        ShowFailureToast();
        // At the sign-in overlay there is no main view to return to.
        if (!StartSceneManager.Instance.IsAccountOverlayShowing)
            ReturnToMainView();
        Manager.SocialSignOut();
    }

    /// <summary>What the close button does.</summary>
    protected abstract void Close();

    protected override void OnEnabled()
    {
        isConnectedToGooglePlay = showConnectionFailed = false;
        if (!isConnecting())
            status = GooglePlayConnectionStatus.Ready;
        SetInfoForSwitch();
        container.ShowOnly(StageView ?? introView);
    }

    private Node? StageView =>
        status switch
        {
            GooglePlayConnectionStatus.NewGame => newGameView,
            GooglePlayConnectionStatus.SwitchAccount => switchAccountView,
            GooglePlayConnectionStatus.LoseAccount => loseAccountView,
            _ => null,
        };

    private static void ShowFailureToast() =>
        UINotification.Instance.ShowFailure("GooglePlayFailToConnectfulInfo1", "FailedConnectedGooglePlay");

    private static void ReturnToMainView()
    {
        CloseIntroScreen();
        UIWindow.ShowClean(null);
    }

    /// <summary>The named screen only starts the sign-in: the identity arrives at the modal, which takes over.</summary>
    private static void CloseIntroScreen()
    {
        if (Manager.ScreenManager.Showing<UnityUIConnectToGooglePlay>() != null)
            Manager.ScreenManager.HideAll();
    }

    private void ConnectLogic(JsonNode? json, bool reloadScene)
    {
        if (json.GetValue("googlePlay") is { } other)
        {
            googleplayName = other.Text("name", googleplayName);
            googleplayKingdom = other.GetValue("k")?.AsInt() ?? googleplayKingdom;
            SetInfoForSwitch();
            Enter(GooglePlayConnectionStatus.SwitchAccount);
        }
        else if (googlePlayUserID != "")
            Enter(GooglePlayConnectionStatus.NewGame);
        else
            ShowConnectWindow(reloadScene);
    }

    private void Enter(GooglePlayConnectionStatus stage)
    {
        (status, _askedIn) = (stage, Situation);
        CloseIntroScreen();
        ShowModal(StageView!);
        Manager.UnBlockUI();
    }

    private void SetInfoForSwitch() =>
        switchLabelDesc.Text = Localization.Get(
            "ConnectToGoogleOtherAccountDescription",
            ("PLAYER_NAME", googleplayName),
            ("FRONT_NUMBER", googleplayKingdom is { } kingdom ? KingdomsHandler.GetDisplayKingdomName(kingdom) : "")
        );
}
