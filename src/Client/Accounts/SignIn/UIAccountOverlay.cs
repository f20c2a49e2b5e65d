namespace tovo.Accounts;

/// <summary>Covers the game with one of three forms: sign in, ask for a new password, or secure the account.</summary>
public sealed class UIAccountOverlay : View
{
    public UIAccountSignIn UIAccountSignIn { get; } = Node.With<UIAccountSignIn>().Hidden();
    public UINewAccount UINewAccount { get; } = Node.With<UINewAccount>().Hidden();

    public Node signIn => UIAccountSignIn.Node;
    public Node forgotPassword { get; } = Node.With<UIResetPassword>().Hidden().Node;
    public Node newAccount => UINewAccount.Node;
    public Node? activeView { get; private set; }

    /// <summary>The device has left its account, so there is no game to go back to.</summary>
    public bool IsSignedOut { get; private set; }

    private static GameManager Manager => GameManager.Instance;

    /// <summary>Warns that the kingdom may be lost, and then leaves it for the sign-in form.</summary>
    public static void AskToSignIn() =>
        UIGeneralModalWithConfirmation.AskTerms("GameProgress", "AreYouSureSignInOtherAccount", OpenSignIn);

    public void OpenView(Node view)
    {
        StartSceneManager.Instance.DropSplashScreen();
        activeView = view;
        UIWindow.Show(Node);
        SetActive(true);
        foreach (var form in (Node[])[signIn, forgotPassword, newAccount])
            form.SetActive(false);
        Manager.StartRoutine(ShowAtEndOfFrame(view));
    }

    public void OpenSignedOut()
    {
        IsSignedOut = true;
        OpenForm();
    }

    /// <summary>The server knows no such account. What the player has typed stays.</summary>
    public void OpenRefused()
    {
        if (!signIn.ActiveInHierarchy)
            OpenView(signIn);
        UIAccountSignIn.ShowError(Localization.Get("InvalidLoginCredentials"));
    }

    /// <summary>A log-in has succeeded.</summary>
    public void Dismiss()
    {
        IsSignedOut = false;
        SetActive(false);
    }

    protected override Node Build() => Ui.Stack(signIn, forgotPassword, newAccount).BlocksInput();

    protected override void OnEnabled()
    {
        Manager.UnBlockUI();
        if (activeView == null)
            OpenView(signIn);
    }

    private static void OpenSignIn()
    {
        CityManager.instance?.DestroyCity(true);
        // An open window would be forgotten, and cover the city for good.
        UIWindow.ShowClean(null);
        Manager.uiWindows.signInOverlay.OpenForm();
    }

    private void OpenForm()
    {
        // A network that comes back would log in, and throw away what the player has typed.
        NetworkConnectionManager.Instance.StandDown();
        OpenView(signIn);
        // Else the next log-in would close the overlay, and with it what the player has typed.
        UIWindow.ClearHistory();
    }

    private IEnumerator ShowAtEndOfFrame(Node view)
    {
        yield return Wait.EndOfFrame;
        if (view == activeView)
            view.SetActive(true);
    }
}
