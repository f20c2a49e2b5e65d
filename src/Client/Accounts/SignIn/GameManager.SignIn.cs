namespace tovo.Core;

public partial class GameManager
{
    /// <summary>The player may have left the game only to answer a service.</summary>
    private static bool IsSigningIn =>
        StartSceneManager.Instance.IsAccountOverlayShowing
        || Instance.ScreenManager.Showing<UnityUIConnectToFacebook>() != null;

    public void CreateNewAccount(string email, string password, Action accepted, Action<Response> refused) =>
        Server.Ask(
            this,
            response => m_RequestManager.CreateNewAccount(email, password, response),
            accepted: _ => accepted(),
            refused,
            once: nameof(CreateNewAccount)
        );

    public void LogOutAccount(Action accepted) =>
        Server.Ask(this, m_RequestManager.LogOutAccount, accepted: _ => accepted());

    public void ForgotAccountPassword(string account, Action<JsonNode> accepted, Action<Response> refused) =>
        Server.Ask(
            this,
            response => m_RequestManager.ForgotAccountPassword(account, response),
            accepted: accepted,
            refused: refused
        );

    /// <summary>An identity that leads to no account is let go, or its button would offer the same one for good.</summary>
    public void DropRefusedIdentity()
    {
        if (m_RequestManager.loginType == LoginType.Facebook)
            LogOutOfFacebookIfLoggedIn();
        else if (m_RequestManager.loginType == LoginType.Googleplay)
            Games.SignOut();
    }

    /// <summary>The end of a log-in: takes up a link that was left half-way.</summary>
    private void FinishLoadingAccount()
    {
        AccountManager.AnnounceLinks();
        if (uiLayers.Modals.Existing<UIFacebookModal>() is { } facebook && facebook.ShouldShowPanel())
            UIModal.Instance.Show(facebook);
        if (uiLayers.Modals.Existing<UIGooglePlayModal>() is { } games && games.ShouldShowPanel())
            UIModal.Instance.Show(games);
        if (isSocialAuthenticated)
            GetGooglePlayerStats();
    }
}
