namespace tovo.Core;

public partial class GameManager
{
    /// <summary>The player may have left the game only to answer a service.</summary>
    private static bool IsSigningIn =>
        StartSceneManager.Instance.IsAccountOverlayShowing
        || Instance.ScreenManager.Showing<UnityUIConnectToFacebook>() != null;

    public void CreateNewAccount(string email, string password, Action<Response>? callback) =>
        StartRoutine(ICreateNewAccount(email, password, callback));

    public void LogOutAccount(Action<Response>? callback) => StartRoutine(ILogOutAccount(callback));

    public void ForgotAccountPassword(string account, Action<Response>? callback) =>
        StartRoutine(IForgotAccountPassword(account, callback));

    /// <summary>An identity that leads to no account is let go, or its button would offer the same one for good.</summary>
    public void DropRefusedIdentity()
    {
        if (m_RequestManager.loginType == LoginType.Facebook)
            LogOutOfFacebookIfLoggedIn();
        else if (m_RequestManager.loginType == LoginType.Googleplay)
            Games.SignOut();
    }

    /// <summary>Runs a request and hands on its reply, whatever the code.</summary>
    private static IEnumerator Relay(Func<Response, IEnumerator> request, Action<Response>? callback = null)
    {
        var response = new Response();
        yield return request(response);
        callback?.Invoke(response);
    }

    private IEnumerator ICreateNewAccount(string email, string password, Action<Response>? callback) =>
        Relay(response => m_RequestManager.CreateNewAccount(email, password, response), callback);

    private IEnumerator ILogOutAccount(Action<Response>? callback) => Relay(m_RequestManager.LogOutAccount, callback);

    private IEnumerator IForgotAccountPassword(string account, Action<Response>? callback) =>
        Relay(response => m_RequestManager.ForgotAccountPassword(account, response), callback);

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
