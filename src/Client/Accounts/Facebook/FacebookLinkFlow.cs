/*
 * Runs the linking of an account to Facebook as a small state machine over status. The intro
 * button logs in, Link sends the token to the server, and ShowConnectWindow either finishes or, if
 * the reply holds a kingdom under "facebook", asks which one to keep. The confirmed choice goes
 * back to the server and ends in the same two callbacks, one for success and one for failure.
 * Subclasses supply the terms and the close action, which must lead to OnCloseModal so that an
 * abandoned choice is undone.
 */
namespace tovo.Accounts;

/// <summary>
/// Links the account to a Facebook identity, and lets the player choose when that identity already has a kingdom. The
/// stage that it has reached survives hiding and re-logins, for as long as the same account stays unlinked.
/// </summary>
public abstract partial class FacebookLinkFlow : View
{
    private bool isConnectedToFacebook;
    private bool isMobileAccount;
    /// <summary>
    /// Set once the server has accepted a request, so that closing during the choice reports a
    /// failure.
    /// </summary>
    private bool showConnectionFailed;

    /// <summary>The identity's own kingdom, as the last reply described it.</summary>
    private JsonNode? selectedAccounts;

    /// <summary>
    /// The account and link state for which the choice was offered. With (7, false) stored, a
    /// re-login as account 7 resumes, while account 8 or a completed link gives another pair and
    /// starts from the intro.
    /// </summary>
    private (int UserId, bool IsLinked) _askedIn;

    public FacebookConnectionStatus status { get; private set; }

    private static GameManager Manager => GameManager.Instance;
    private static User Me => Game.Instance.User;

    private static (int, bool) Situation => (Game.Instance.User?.Id ?? 0, AccountManager.IsFbAuthentificated);

    private bool IsHalfWay =>
        status is FacebookConnectionStatus.SelectAccount or FacebookConnectionStatus.Confirm && _askedIn == Situation;

    public static void ShowFailureToast() =>
        UINotification.Instance.ShowFailure("FacebookFailToConnectfulInfo1", "FailedConnectedFacebook");

    public bool ShouldShowPanel() => !IsActiveAndEnabled && IsHalfWay;

    public virtual void IntroButtonOnClick() => Manager.CallFBLogin(Link);

    public void SelectMobileAccountOnClick() => ShowConfirmWindow(isMobile: true);

    public void SelectFacebookAccountOnClick() => ShowConfirmWindow(isMobile: false);

    public void ConfirmOnClick()
    {
        Manager.BlockUI();
        var account = isMobileAccount ? "mobile" : "facebook";
        Manager.IChooseFacebookLinkAccount(account, ShowFailedConnectWindow, ShowConnectWindow);
    }

    public void OnCloseModal()
    {
        // Worked out before the status changes, because IsHalfWay reads it and would be false
        // after the next line.
        var isAbandoned = !isConnectedToFacebook && IsHalfWay;
        status = FacebookConnectionStatus.Cancel;
        if (!isAbandoned)
            return;
        Manager.LogOutOfFacebookIfLoggedIn();
        AccountManager.AnnounceLinks();
        if (showConnectionFailed)
            ShowFailureToast();
    }

    public virtual void ShowModal(Node subModal) => container.ShowOnly(subModal);

    /// <summary>What the close button does.</summary>
    protected abstract void Close();

    protected virtual void ReturnToMainView() => UIWindow.ShowClean(null);

    protected override void OnEnabled()
    {
        isConnectedToFacebook = showConnectionFailed = false;
        KeepUpToDate(SetInfoSelectScreen);
        if (!IsHalfWay)
        {
            container.ShowOnly(introView);
            status = FacebookConnectionStatus.Ready;
        }
        else if (status == FacebookConnectionStatus.Confirm)
            ShowConfirmWindow(isMobileAccount);
        else
            ShowChoice();
    }

    private void Link(bool isLoggedIn)
    {
        var (social, isIPhone) = (PhoneServices.Current.Social, PhoneServices.Current.Device.IsIPhone);
        // A log-in without a token counts as a failure. An iPhone uses the authentication token,
        // other devices the access token.
        if (!isLoggedIn || (isIPhone ? social.AuthenticationToken : social.AccessToken) is not { } token)
        {
            ShowFailedConnectWindow();
            return;
        }
        if (!isIPhone)
            Manager.GetFBUserName();
        Manager.BlockUI();
        Manager.FacebookLinkAccount(token.UserId, token.Text, ShowFailedConnectWindow, ShowConnectWindow, isIPhone);
    }

    /// <summary>
    /// Handles both accepted replies. Linking may return a "facebook" part, which leads to the
    /// choice; a confirmed choice passes null and true, so it drops through to success and reloads
    /// the game.
    /// </summary>
    private void ShowConnectWindow(JsonNode? json, bool reloadScene)
    {
        selectedAccounts = json.GetValue("facebook");
        showConnectionFailed = true;
        Manager.UnBlockUI();
        if (selectedAccounts != null)
        {
            ShowChoice();
            return;
        }
        (status, isConnectedToFacebook) = (FacebookConnectionStatus.Succes, true);
        AccountManager.AnnounceLinks();
        if (reloadScene)
            Manager.InitGame();
        UINotification.Instance.ShowTerms(
            "SuccesfulConnectedFacebook",
            "ConnectedSuccesfulInfo1",
            AccountWidgets.FacebookIcon
        );
        ReturnToMainView();
    }

    private void ShowFailedConnectWindow()
    {
        Manager.UnBlockUI();
        // Ending the half-way stage first means that a close caused by the return below neither
        // logs out nor shows the toast again.
        status = FacebookConnectionStatus.Failed;
        ShowFailureToast();
        ReturnToMainView();
        Manager.RemovePermissionsAndLogout(PhoneServices.Current.Social.AccessToken);
    }

    private void ShowChoice()
    {
        (status, _askedIn) = (FacebookConnectionStatus.SelectAccount, Situation);
        ShowModal(selectAccountView);
        SetInfoSelectScreen();
    }

    private void SetInfoSelectScreen()
    {
        mobileUsername.Text = Me.Name;
        mobilePower.Text = Utils.FormatNumber(Me.Power);
        mobileKingdom.Text = KingdomsHandler.GetDisplayKingdomName(Me.KingdomId);
        var other = selectedAccounts;
        facebookName.Text = other.Text("name");
        // A missing power is left blank, so it can't be taken for a real 0.
        facebookPower.Text = other.Has("power") ? Utils.FormatNumber(other.Long("power")) : "";
        facebookKingdom.Text = other.Has("k") ? KingdomsHandler.GetDisplayKingdomName(other.Int("k")) : "";
    }

    /// <summary>
    /// Also used by OnEnabled to restore the confirmation from isMobileAccount. The terms share one
    /// stem: the mobile side gives SelectAccountMobileConfirm, SelectAccountMobileInfo1 and
    /// SelectAccountMobileInfo2.
    /// </summary>
    private void ShowConfirmWindow(bool isMobile)
    {
        (isMobileAccount, status) = (isMobile, FacebookConnectionStatus.Confirm);
        ShowModal(confirmView);
        var terms = isMobile ? "SelectAccountMobile" : "SelectAccountFacebook";
        (title.Term, info1.Term, info2.Term) = (terms + "Confirm", terms + "Info1", terms + "Info2");
        sourceIcon.SpriteName = isMobile ? DeviceIcon : AccountWidgets.FacebookIcon;
        sourceName.Text = isMobile ? Me.Name : selectedAccounts.Text("name");
    }
}
