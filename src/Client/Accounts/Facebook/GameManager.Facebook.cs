namespace tovo.Core;

// Logging in to Facebook, and linking the account to that identity.
public partial class GameManager
{
    private static readonly string[] ReadPermissions = ["public_profile", "email"];

    private readonly GraphQuery _nameQuery = new();
    private bool _isUnlinkingFacebook;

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

        void Report(SocialResult _) => callback?.Invoke(Social.IsLoggedIn);
    }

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

    public void CheckFBInitStatus()
    {
        if (!Social.IsInitialized)
            CallFBInit();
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
        StartRoutine(IFacebookLinkAccount());

        IEnumerator IFacebookLinkAccount()
        {
            while (PomeloManager.Instance.Client == null)
                yield return null;
            var response = new Response();
            yield return m_RequestManager.LinkFacebookAccount(
                response,
                fbUserId,
                fbUserAccessToken,
                useAppTransparencyTracking
            );
            if (!response.Succeeded)
            {
                FailedResponse();
                yield break;
            }
            AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.connectFacebook);
            // With a choice still to make, nothing is linked yet.
            AccountManager.IsFbAuthentificated |= !response.Message.Has("facebook");
            SuccesfulResponse(response.Message, false);
        }
    }

    /// <param name="account">"mobile" for this device's account, "facebook" for the one that the identity owns.</param>
    public IEnumerator IChooseFacebookLinkAccount(
        string account,
        Action FailedResponse,
        Action<JsonNode?, bool> SuccesfulResponse
    )
    {
        var response = new Response();
        yield return m_RequestManager.ChooseFacebookLinkAccount(response, account);
        if (!response.Succeeded)
        {
            FailedResponse();
            yield break;
        }
        AccountManager.IsFbAuthentificated = true;
        SuccesfulResponse(null, true);
    }

    public void DisconnectFacebookAccount()
    {
        if (!_isUnlinkingFacebook)
            StartRoutine(IDisconnectFacebookAccount());
    }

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

    private void CallFBInit() => Social.Init(OnInitComplete, gameShown: _ => { });

    private void OnInitComplete() =>
        CallFBLogin(isLoggedIn =>
        {
            if (isLoggedIn)
                GetFBUserName();
        });

    private IEnumerator IDisconnectFacebookAccount()
    {
        var response = new Response();
        _isUnlinkingFacebook = true;
        yield return m_RequestManager.DisconnectFacebookAccount(response);
        _isUnlinkingFacebook = false;
        if (!response.Succeeded)
        {
            UINotification.Instance.ShowFailure();
            yield break;
        }
        AccountManager.IsFbAuthentificated = false;
        RemovePermissionsAndLogout(Social.AccessToken);
        AccountManager.AnnounceLinks();
        UINotification.Instance.ShowTerms(
            "FacebookDisconnectedTitle",
            "FacebookDisconnectedDescription",
            AccountWidgets.FacebookIcon
        );
    }
}
