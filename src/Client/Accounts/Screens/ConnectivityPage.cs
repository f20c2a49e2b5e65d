/*
 * Keeps the two service cards in step with AccountManager and carries out their buttons. While
 * enabled, the page listens to LinksChanged and redraws both cards on each announcement. A
 * repeating check runs beside it to catch a Google Play sign-out that happens elsewhere, and
 * OnDisabled cancels it.
 */
namespace tovo.Accounts;

/// <summary>Links and unlinks the two services: the content of both connectivity screens.</summary>
public partial class ConnectivityPage : View
{
    /// <summary>
    /// The sign-in state at the last refresh, against which WatchForSignOut compares the present
    /// one.
    /// </summary>
    private bool initialGoogleSignInState;

    protected static GameManager Manager => GameManager.Instance;

    public void RefreshFacebookOptions()
    {
        facebookOptions.Show(AccountManager.IsFbAuthentificated);
        // The name may be missing even when the account is linked, for instance before Facebook
        // has answered; then the general text is used.
        loggedInUserName.Text = Game.Instance.FBUserName is { Length: > 0 } name
            ? Localization.Get("FacebookConnectDescriptionDetails", ("NAME", name))
            : Localization.Get("ServiceIsLinked");
    }

    public void RefreshGooglePlayOptions()
    {
        initialGoogleSignInState = Manager.isSocialAuthenticated;
        googlePlayOptions.Show(AccountManager.IsGPAuthentificated);
        _signedInButtons.SetActive(Manager.isSocialAuthenticated);
    }

    public virtual void OpenFBInfo() => Manager.ScreenManager.Show<UnityUIConnectToFacebook>();

    public virtual void OpenGPInfo() => Manager.ScreenManager.Show<UnityUIConnectToGooglePlay>();

    public void OpenLeaderboards() => Manager.ShowLeaderboardUI();

    public void OpenAchievements() => Manager.ShowAchievementsUI();

    /// <summary>
    /// Ends only the session with the games service, whereas LogOutGoogle asks to disconnect the
    /// account and closes the screens.
    /// </summary>
    public void Logout() => Manager.SocialSignOut();

    public void LogOutFacebook()
    {
        Manager.DisconnectFacebookAccount();
        Manager.ScreenManager.HideAll();
    }

    public void LogOutGoogle()
    {
        Manager.DisconnectGooglePlayAccount();
        Manager.ScreenManager.HideAll();
    }

    protected override void OnEnabled()
    {
        // The subscription must come before the announcement, which then does the first filling of
        // the cards.
        WhileEnabled(AccountManager.LinksChanged.Subscribe(Refresh));
        AccountManager.AnnounceLinks();
        Repeat(WatchForSignOut, 0.001, 1);
    }

    protected override void OnDisabled() => CancelInvoke(WatchForSignOut);

    private void Refresh()
    {
        RefreshFacebookOptions();
        RefreshGooglePlayOptions();
    }

    /// <summary>The player can also sign out inside the service's own views.</summary>
    private void WatchForSignOut()
    {
        // Only a change from signed in to signed out counts; a player who was not signed in at the
        // last refresh is ignored.
        if (!initialGoogleSignInState || Manager.isSocialAuthenticated)
            return;
        Log.Information("signout");
        GamesPreferences.NoteSignOut();
    }
}
