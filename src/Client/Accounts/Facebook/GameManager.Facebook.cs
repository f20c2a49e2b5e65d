/*
 * Holds the Facebook side of the game manager: log-in and log-out through the social service, and
 * the server calls that link, choose or disconnect an identity. CallFBLogin is the way in; it
 * initialises the service if need be, and answers at once when an initialised service is already
 * logged in. Accepted replies keep AccountManager.IsFbAuthentificated in step before the outcome
 * is passed on. Game.Instance.FBUserName caches the identity's name from GetFBUserName until
 * CallFBLogout clears it.
 */
namespace tovo.Core;

// Logging in to Facebook, and linking the account to that identity.
public partial class GameManager
{
    private static readonly string[] ReadPermissions = ["public_profile", "email"];

    private readonly GraphQuery _nameQuery = new();

    private static ISocialService Social => PhoneServices.Current.Social;

    /// <summary>Makes sure that the player is logged in to Facebook, and tells whether that worked.</summary>
    public void CallFBLogin(Action<bool>? callbackLogin)
    {
        if (!Social.IsInitialized)
            Social.Init(() => FBLoginLogic(callbackLogin));
        else if (!Social.IsLoggedIn)
            FBLoginLogic(callbackLogin);
        else
            callbackLogin?.Invoke(true);
    }

    public void FBLoginLogic(Action<bool>? callback)
    {
        if (PhoneServices.Current.Device.IsIPhone)
            return;
        // The second log-in goes straight to Report, so a stale grant is removed and the log-in
        // repeated once at most.
        Social.LogIn(
            ReadPermissions,
            result =>
            {
                // A token without a log-in is left over from an earlier grant, which is in the way.
                if (!Social.IsLoggedIn && result.Token is { } stale)
                    RemovePermissions(stale, _ => Social.LogIn(ReadPermissions, Report));
                else
                    Report(result);
            }
        );

        // The service's state decides, not the result, so the first try and the repeat are judged
        // alike.
        void Report(SocialResult _) => callback?.Invoke(Social.IsLoggedIn);
    }

    /// <summary>
    /// Asks for the name only while none is stored. GetNameAPICallback stores it and announces the
    /// links, so callers must not count on the name when this returns.
    /// </summary>
    public void GetFBUserName()
    {
        if (string.IsNullOrEmpty(Game.Instance.FBUserName))
            _nameQuery.Get("me?fields=name", GetNameAPICallback);
    }

    public void LogInWithFacebook(LoginParams loginParams) =>
        CallFBLogin(isLoggedIn =>
        {
            if (isLoggedIn)
                InitGame(loginParams, false);
            else
                FacebookLinkFlow.ShowFailureToast();
        });

    public void RemovePermissionsAndLogout(SocialToken? token)
    {
        if (token != null && token.ExpiresAt < Clock.UtcNow)
            RemovePermissions(token);
        CallFBLogout();
    }

    public void LogOutOfFacebookIfLoggedIn()
    {
        if (Social.IsLoggedIn)
            RemovePermissionsAndLogout(Social.AccessToken);
    }

    public void CallFBLogout()
    {
        Social.LogOut();
        Game.Instance.FBUserName = null;
    }

    /// <param name="SuccesfulResponse">Gets the reply, which may ask for a choice of account, and whether to reload.</param>
    public void FacebookLinkAccount(
        string fbUserId,
        string fbUserAccessToken,
        Action FailedResponse,
        Action<JsonNode?, bool> SuccesfulResponse,
        bool useAppTransparencyTracking
    )
    {
        StartRoutine(OnceLinked());

        // Waits frame by frame for the server connection, since the request needs a client.
        IEnumerator OnceLinked()
        {
            while (PomeloManager.Instance.Client == null)
                yield return null;
            Server.Ask(
                this,
                response =>
                    m_RequestManager.LinkFacebookAccount(
                        response,
                        fbUserId,
                        fbUserAccessToken,
                        useAppTransparencyTracking
                    ),
                accepted: reply =>
                {
                    AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.connectFacebook);
                    // With a choice still to make, nothing is linked yet.
                    AccountManager.IsFbAuthentificated |= !reply.Has("facebook");
                    // False asks for no reload, because the player stays in the same account.
                    SuccesfulResponse(reply, false);
                },
                refused: _ => FailedResponse()
            );
        }
    }

    /// <param name="account">"mobile" for this device's account, "facebook" for the one that the identity owns.</param>
    public Routine IChooseFacebookLinkAccount(
        string account,
        Action FailedResponse,
        Action<JsonNode?, bool> SuccesfulResponse
    ) =>
        Server.Ask(
            this,
            response => m_RequestManager.ChooseFacebookLinkAccount(response, account),
            accepted: _ =>
            {
                AccountManager.IsFbAuthentificated = true;
                // Null means that no choice is left to make, and true asks for a reload, since the
                // account to play may now be the other one.
                SuccesfulResponse(null, true);
            },
            refused: _ => FailedResponse()
        );

    public void DisconnectFacebookAccount() =>
        Server.Ask(
            this,
            m_RequestManager.DisconnectFacebookAccount,
            accepted: _ =>
            {
                AccountManager.IsFbAuthentificated = false;
                // The flag and the stored name are cleared before AnnounceLinks, so its listeners
                // read the unlinked state.
                RemovePermissionsAndLogout(Social.AccessToken);
                AccountManager.AnnounceLinks();
                UINotification.Instance.ShowTerms(
                    "FacebookDisconnectedTitle",
                    "FacebookDisconnectedDescription",
                    AccountWidgets.FacebookIcon
                );
            },
            once: nameof(DisconnectFacebookAccount)
        );

    /// <summary>
    /// The token goes in the query itself, so a stale one can be named even when the service is not
    /// logged in.
    /// </summary>
    private static void RemovePermissions(SocialToken token, Action<SocialResult>? completed = null) =>
        Social.Graph("me/permissions?access_token=" + Utils.EscapeURL(token.Text), HttpMethod.Delete, completed);

    private static void GetNameAPICallback(JsonNode reply)
    {
        Game.Instance.FBUserName = reply.Text("name");
        AccountManager.AnnounceLinks();
    }

    private static void LoadFacebookFriends(JsonNode player)
    {
        var game = Game.Instance;
        var invites = player.GetValue("facebookInvites") ?? player.Parent.GetValue("facebookInvites");
        game.FacebookInvites.AddRange(invites.Children().Select(id => id.AsText()));
        game.FacebookInvitedTokens.AddRange(
            player.GetValue("facebookInviteTokens").Children().Select(token => token.AsText())
        );
        (Social as LocalSocialService)?.PlayingFriends = [
            .. player
                .GetValue("standInFriends")
                .Children()
                .Select(friend => new LocalPerson(
                    friend.Text("id"),
                    friend.Text("name"),
                    User.GetAvatarSpriteNameFromID(friend.UInt("avatarId"), withPrefix: true)
                )),
        ];
    }
}
