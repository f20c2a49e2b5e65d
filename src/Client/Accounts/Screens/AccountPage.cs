/*
 * Fills the account page and handles its secure, sign-in and log-out buttons. OnEnabled sets a
 * default portrait, starts the log-ins of linked services and picks the bound or unbound column.
 * Names and pictures arrive later through callbacks, which is why each service row is shown only
 * when its data is there. Facebook's reply comes through APICallback, Google's name through
 * GetPlayerInfoGoogle.
 */
namespace tovo.Accounts;

/// <summary>Who the account belongs to, and the ways to secure or leave it: the content of both account screens.</summary>
public partial class AccountPage : View
{
    /// <summary>
    /// The placeholder takes the hash of the account's email, and the host is put in front in
    /// CheckForGravatar.
    /// </summary>
    private const string AvatarPath = "/avatar/{0}?size=100&default=mm&r=x";

    private readonly GraphQuery queryUser = new();

    private static GameManager Manager => GameManager.Instance;

    public void ShowAccountDetails()
    {
        playerName.Text = Game.Instance.User.Name;
        userEmail.Text = AccountManager.accountEmail;
        // The email row and the button to secure the account exclude each other: an empty address
        // shows the button, any other the row.
        _emailRow.SetActive(userEmail.Text != "");
        secureAccountButton.SetActive(userEmail.Text == "");

        if (AccountManager.IsFbAuthentificated && PhoneServices.Current.Social.AccessToken is { } token)
            GetPlayerInfoFacebook(token.UserId);
        else
            HideService(_facebookRow);
        if (AccountManager.IsGPAuthentificated)
            GetPlayerInfoGoogle();
        else
            HideService(_googlePlayRow);
    }

    public void GetPlayerInfoGoogle()
    {
        // Being linked is not enough, the games service must also be signed in. Otherwise the row
        // is left as it is, and the callback from OnEnabled calls this again.
        if (!Manager.isSocialAuthenticated)
            return;
        googleplayAccount.Text = PhoneServices.Current.Games.DisplayName;
        _googlePlayRow.SetActive(true);
    }

    public void GetPlayerInfoFacebook(string userId) => queryUser.Get($"{userId}/?fields=name,picture", APICallback);

    public void CheckForGravatar()
    {
        var path = string.Format(AvatarPath, Utils.HashEmailForGravatar(AccountManager.accountEmail));
        // With no host set, nothing is loaded and the present portrait stays.
        if (ZundEnvironment.Instance.AvatarServiceUrl is { Length: > 0 } host)
            this.LoadPictureURL(host + path, SetUserPicture);
    }

    public void SetUserPicture(Sprite texture) => userAvatar.Sprite = texture;

    /// <summary>
    /// Started on the manager, so the routine does not depend on this page staying open.
    /// </summary>
    public void SecureAccount() => Manager.StartRoutine(ISecureAccount());

    public void SignInAccount() => UIAccountOverlay.AskToSignIn();

    public void Logout() =>
        UIGeneralModalWithConfirmation.AskTerms("Logout", "AreYouSureLogOut", AccountManager.LogOutOfAccountWithWindow);

    protected override void OnEnabled()
    {
        userAvatar.SpriteName = Game.Instance.User.GetAvatarSpriteName();
        // Hidden first, because GetPlayerInfoGoogle returns without touching the row when nobody
        // is signed in, and a row from an earlier visit would remain.
        _googlePlayRow.SetActive(false);
        if (AccountManager.IsFbAuthentificated)
            Manager.CallFBLogin(OnFacebookLogIn);
        if (AccountManager.IsGPAuthentificated && !Manager.isSocialAuthenticated)
            Manager.SocialAuthenticate(PlayGamesConnectionType.Normal, false, _ => GetPlayerInfoGoogle());

        var isBound = AccountManager.IsLoggedIn();
        if (isBound)
            ShowAccountDetails();
        loggedIn.SetActive(isBound);
        loggedOut.SetActive(!isBound);
    }

    private static IEnumerator ISecureAccount()
    {
        var overlay = Manager.uiWindows.signInOverlay;
        // The form opens at the end of the frame, once the tap that asked for it has been dealt
        // with.
        yield return Wait.EndOfFrame;
        overlay.OpenView(overlay.newAccount);
        overlay.UINewAccount.description.Term = "SecureAccountDescription";
    }

    private void OnFacebookLogIn(bool succeeded)
    {
        if (!succeeded)
            return;
        Manager.GetFBUserName();
        // A log-in that took a while has missed the filling of the page.
        if (loggedIn.ActiveInHierarchy && !_facebookRow.Active && PhoneServices.Current.Social.AccessToken is { } token)
            GetPlayerInfoFacebook(token.UserId);
    }

    private void APICallback(JsonNode reply)
    {
        var user = new FBUser(reply);
        this.LoadPictureURL(user.UserPictureURL, SetUserPicture);
        // The name is stored in Game as well, where ConnectivityPage reads it for its Facebook
        // text.
        Game.Instance.FBUserName = facebookAccount.Text = user.UserName;
        _facebookRow.SetActive(true);
    }

    /// <summary>
    /// A service that is not shown is also a reason to ask for the picture that belongs to the
    /// email.
    /// </summary>
    private void HideService(Node row)
    {
        row.SetActive(false);
        CheckForGravatar();
    }
}
