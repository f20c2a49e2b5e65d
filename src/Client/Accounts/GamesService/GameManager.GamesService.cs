namespace tovo.Core;

// Signing in to the games service, and linking the account to that identity.
public partial class GameManager
{
    private bool mAuthenticating;

    /// <summary>The game signs in by itself at most once a run.</summary>
    private bool googleConnectCheckedThisSession;

    public bool isSocialAuthenticated => Games.IsSignedIn;

    private static IGamesService Games => PhoneServices.Current.Games;

    public void ActivateGooglePlayPlatform()
    {
        ModifyConfiguration(forceInit: false);
        Games.DebugLogEnabled = true;
    }

    public void ModifyConfiguration(bool forceInit) => Games.Activate(forceFreshAuthCode: forceInit);

    /// <summary>Does nothing, and never calls back, while somebody is signed in or signing in.</summary>
    public void SocialAuthenticate(
        PlayGamesConnectionType connectionType,
        bool forceToken,
        Action<bool>? callback = null
    )
    {
        if (isSocialAuthenticated || mAuthenticating)
        {
            Log.Warning("Ignoring repeated call to Authenticate().");
            return;
        }
        Log.Warning("TRY G CONNECT");
        mAuthenticating = true;
        ModifyConfiguration(forceToken);
        Games.SignIn(success =>
        {
            mAuthenticating = false;
            LoginResult(success);
            if (success)
            {
                GetGooglePlayerStats();
                StartRoutine(HandOverIdentity(connectionType));
            }
            callback?.Invoke(success);
        });
    }

    /// <summary>For a button, which would be dead while the service still has the last account's player signed in.</summary>
    public void SocialAuthenticateAnew(PlayGamesConnectionType connectionType)
    {
        if (isSocialAuthenticated)
            Games.SignOut();
        SocialAuthenticate(connectionType, forceToken: true);
    }

    public void SocialSignOut()
    {
        Games.SignOut();
        mAuthenticating = AccountManager.IsGPAuthentificated = false;
        GamesPreferences.NoteSignOut();
        AccountManager.AnnounceLinks();
    }

    /// <param name="SuccesfulResponse">Gets the reply, which may name another account, and whether to reload.</param>
    public void GooglePlayLinkAccount(
        string gpUserId,
        string gpUserAccessToken,
        Action FailedResponse,
        Action<JsonNode?, bool> SuccesfulResponse
    ) =>
        Server.Ask(
            this,
            response => m_RequestManager.LinkGooglePlayAccount(response, gpUserId, gpUserAccessToken),
            accepted: reply => SuccesfulResponse(reply, false),
            refused: refusal =>
            {
                Log.Error("Google Play  link account error: {Message:l}", refusal.Message.ToJsonString());
                FailedResponse();
            }
        );

    public Routine ISwitchGooglePlayAccount(Action FailedResponse, Action<bool> SuccesfulResponse) =>
        ChangeGamesAccount(m_RequestManager.SwitchGooglePlayAccount, FailedResponse, SuccesfulResponse);

    public void DisconnectGooglePlayAccount() =>
        Server.Ask(
            this,
            m_RequestManager.DisconnectGooglePlayAccount,
            accepted: _ =>
            {
                (AccountManager.IsGPAuthentificated, AccountManager.GooglePlayUserId) = (false, "");
                if (isSocialAuthenticated)
                    SocialSignOut();
                else
                    AccountManager.AnnounceLinks();
                UINotification.Instance.ShowTerms(
                    "GooglePlayDisconnectedTitle",
                    "GooglePlayDisconnectedDescription",
                    AccountWidgets.GamesIcon
                );
            },
            once: nameof(DisconnectGooglePlayAccount)
        );

    private static void LoginResult(bool result)
    {
        if (result)
        {
            GamesPreferences.NoteSignIn();
            AccountManager.AnnounceLinks();
            return;
        }
        GamesPreferences.NoteRefusal();
        Log.Warning("Failed to sign in with Google Play Games.");
    }

    private Routine ChangeGamesAccount(Func<Response, IEnumerator> request, Action failed, Action<bool> done) =>
        Server.Ask(
            this,
            request,
            accepted: _ =>
            {
                AccountManager.IsGPAuthentificated = true;
                done(true);
            },
            refused: _ => failed()
        );

    private IEnumerator HandOverIdentity(PlayGamesConnectionType connectionType)
    {
        var (userId, code) = (Games.UserId, Games.ServerAuthCode is "" ? null : Games.ServerAuthCode);
        if (code == null)
            Games.GetAnotherServerAuthCode(another => code = another);
        // A forced sign-in can be quicker than the log-in, and a link needs to know the account.
        while (code == null || (connectionType != PlayGamesConnectionType.Login && !IsLoggedIn))
            yield return null;
        if (code == "")
            uiModals.GooglePlayModal.ShowFailedConnectWindow();
        else
            uiModals.GooglePlayModal.GooglePlayLoginCallback(userId, code, connectionType);
    }

    private void ForceGamesSignIn()
    {
        if (googleConnectCheckedThisSession || GamesPreferences.WantsToBeLeftAlone)
            return;
        Log.Information("[GOOGLE] SocialAuthenticate forceGooglePlaySignIn");
        googleConnectCheckedThisSession = true;
        SocialAuthenticate(PlayGamesConnectionType.ForceConnect, forceToken: true);
    }

    private void LoadGamesIdentity(JsonNode player)
    {
        AccountManager.GooglePlayUserId = player.Text("gpUserId");
        AccountManager.IsGPAuthentificated = player.Has("gpUserId") && GamesPreferences.HasLinkedBefore;
        if (AccountManager.IsGPAuthentificated && !googleConnectCheckedThisSession)
        {
            googleConnectCheckedThisSession = true;
            SocialAuthenticate(PlayGamesConnectionType.Normal, forceToken: false);
        }
        if (player.Has("gpUserId") && m_RequestManager is { isLoggedIn: true, loginType: LoginType.Googleplay })
        {
            GamesPreferences.NoteLink(AccountManager.GooglePlayUserId);
            SocialAuthenticate(PlayGamesConnectionType.Normal, forceToken: false);
            AccountManager.IsGPAuthentificated = true;
            CheckCompletedAchievments();
        }
    }
}
