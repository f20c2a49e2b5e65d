/*
 * Holds the server calls for accounts, linked services, referrals and player settings. Each method
 * names a route, packs its arguments into a JSON object where there are any, and passes both with
 * the caller's Response to SendNow, Send or Fetch. What comes back is an enumerator, which has to
 * be run as a coroutine. The key strings are the contract with the server and do not always match
 * the parameter names.
 */
namespace tovo.Net;

public partial class RequestManager
{
    /// <summary>The connector accepted the last entry.</summary>
    public bool isLoggedIn { get; set; }

    /// <summary>The identity that the last entry offered.</summary>
    public LoginType loginType { get; set; }

    public IEnumerator CreateNewAccount(string email, string password, Response response) =>
        SendNow("auth.authHandler.register", response, new() { ["email"] = email, ["password"] = password });

    public IEnumerator LogOutAccount(Response response) => SendNow("auth.authHandler.logOut", response);

    /// <summary>
    /// An iterator with a step of its own: the request is made only after RestoreLink has finished.
    /// The account travels under the key "email".
    /// </summary>
    public IEnumerator ForgotAccountPassword(string account, Response response)
    {
        // Beside the sign-in form nobody else mends the link.
        yield return PomeloManager.Instance.RestoreLink();
        yield return Fetch("connector.accountHandler.resetPassword", response, new() { ["email"] = account });
    }

    /// <summary>
    /// The same token goes out under one of two keys: "facebookAuthToken" when the tracking flag is
    /// true, "facebookAccessToken" when it is false. The server can thus tell the two kinds apart,
    /// so the flag must fit the token.
    /// </summary>
    public IEnumerator LinkFacebookAccount(
        Response response,
        string facebookUserId,
        string facebookAccessToken,
        bool useAppTransparencyTracking
    ) =>
        SendNow(
            "city.facebookHandler.connect",
            response,
            new()
            {
                ["facebookUserId"] = facebookUserId,
                [useAppTransparencyTracking ? "facebookAuthToken" : "facebookAccessToken"] = facebookAccessToken,
            }
        );

    public IEnumerator DisconnectFacebookAccount(Response response) =>
        SendNow("city.facebookHandler.disconnect", response);

    /// <summary>
    /// The chosen id is sent as "account", not under the parameter's name.
    /// </summary>
    public IEnumerator ChooseFacebookLinkAccount(Response response, string selectedAccountId) =>
        SendNow("city.facebookHandler.selectAccount", response, new() { ["account"] = selectedAccountId });

    /// <summary>
    /// Carries the code of the friend who invited this player; SetFBReferrer goes the other way and
    /// reports invitations sent.
    /// </summary>
    public IEnumerator SetReferrer(Response response, string refferalCode) =>
        Send("city.facebookHandler.setReferrer", response, new() { ["referralCode"] = refferalCode });

    public IEnumerator GetReferrals(Response response) => Fetch("city.facebookHandler.getReferrals", response);

    /// <summary>
    /// Despite its name it calls the logInviteRequest route. The data is the whole message, so it
    /// must be a JSON object, as AsObject throws on any other kind; the clone keeps the caller's
    /// own node out of the request.
    /// </summary>
    public IEnumerator SetFBReferrer(JsonNode data, Response response) =>
        Send("city.facebookHandler.logInviteRequest", response, data.DeepClone().AsObject());

    public IEnumerator RequestGoldSent(Response response) => Fetch("city.facebookHandler.getGoldSent", response);

    /// <summary>
    /// A JSON node can have only one parent, so adding an array that already sits in another
    /// document would throw. The clone has no parent and leaves the caller's array where it is.
    /// </summary>
    public IEnumerator SendGold(JsonArray users, string myFBUserName, Response response) =>
        Send(
            "city.facebookHandler.sendGold",
            response,
            new() { ["fbUsers"] = users.DeepClone(), ["fbName"] = myFBUserName }
        );

    public IEnumerator CollectGoldReceived(Response response) =>
        Send("city.facebookHandler.collectGoldReceived", response);

    public IEnumerator LinkGooglePlayAccount(
        Response response,
        string googlePlayUserId,
        string googlePlayAccessToken
    ) =>
        SendNow(
            "city.googlePlayHandler.connect",
            response,
            new() { ["googlePlayUserId"] = googlePlayUserId, ["googlePlayAccessToken"] = googlePlayAccessToken }
        );

    public IEnumerator DisconnectGooglePlayAccount(Response response) =>
        SendNow("city.googlePlayHandler.disconnect", response);

    /// <summary>
    /// Sends no account id, unlike ChooseFacebookLinkAccount, which names the account to keep.
    /// </summary>
    public IEnumerator SwitchGooglePlayAccount(Response response) =>
        SendNow("city.googlePlayHandler.switchAccount", response);

    /// <summary>
    /// The flag changes only the route, to the alliance's handler or the player's; the message is
    /// the same for both.
    /// </summary>
    public IEnumerator SetCountryCode(string countryCode, Response response, bool isAlliance) =>
        Send(
            isAlliance ? "city.allianceHandler.setCountryCode" : "city.cityHandler.setCountryCode",
            response,
            new() { ["code"] = countryCode }
        );

    public IEnumerator ChangePlayerAvatar(int avatarID, Response response) =>
        Send("city.cityHandler.changePlayerAvatar", response, new() { ["avatarId"] = avatarID });

    public IEnumerator SetPlayerSide(int side, Response response) =>
        Send("city.cityHandler.setSide", response, new() { ["side"] = side });

    /// <summary>
    /// Cloned for the same reason as in SendGold: the settings may already belong to another JSON
    /// tree.
    /// </summary>
    public IEnumerator ChangePushNotificationSettings(Response response, JsonNode pushSettings) =>
        Send(
            "city.cityHandler.changePushNotificationSettings",
            response,
            new() { ["pushNotificationSettings"] = pushSettings.DeepClone() }
        );

    public IEnumerator GetFrequentlyAskedQuestions(Response response) => Fetch("city.cityHandler.getFaq", response);
}
