namespace tovo.Accounts;

/// <summary>The identities, besides the device, that the account is bound to, and the ways in and out of it.</summary>
public static partial class AccountManager
{
    private static readonly string[] PlayerPreferences = ["playerSideSelectionDisplayed", "battleRoyaleTroops"];

    private static readonly string[] OfferPreferences =
    [
        "featuredPackNotification",
        "promoListHash",
        "subscriptionsListHash",
        "ActiveEventsData",
    ];

    public static string accountEmail = "";

    /// <summary>Raised before the new account's log-in begins.</summary>
    public static Signal OnStartNewAccountEvent { get; } = new();

    /// <summary>The connectivity screens and the HUD's invitation have something new to show.</summary>
    public static Signal LinksChanged { get; } = new();

    public static bool IsFbAuthentificated { get; set; }
    public static bool IsGPAuthentificated { get; set; }

    /// <summary>The games-service identity linked to the account; empty when there is none.</summary>
    public static string GooglePlayUserId { get; set; } = "";

    private static GameManager Manager => GameManager.Instance;

    /// <summary>Whether the account is bound to any identity; it says nothing about the connection.</summary>
    public static bool IsLoggedIn() =>
        IsFbAuthentificated || IsGPAuthentificated || GooglePlayUserId != "" || !string.IsNullOrEmpty(accountEmail);

    public static void ResetData()
    {
        accountEmail = "";
        GooglePlayUserId = "";
        IsFbAuthentificated = false;
        IsGPAuthentificated = false;
    }

    public static void AnnounceLinks() => LinksChanged.Fire();

    /// <summary>Binds an address and a password to the current account.</summary>
    public static void CreateNewAccount(string email, string password, Action accepted, Action<Response> refused) =>
        Manager.CreateNewAccount(email, password, accepted, refused);

    public static void SignInAccount(string email, string password) =>
        Manager.InitGame(new LoginParams().SetForEmailSignIn(email, password), false);

    public static void StartNewAccount()
    {
        UIWindow.ClearHistory();
        Forget([.. OfferPreferences, .. PlayerPreferences]);
        OnStartNewAccountEvent.Fire();
        UIManager.Instance.HideUI(true);
        Manager.InitGame(new LoginParams().SetForNewAccount(), false);
    }

    /// <summary>Logs out and leaves the player at the sign-in overlay.</summary>
    public static void LogOutOfAccountWithWindow() =>
        LogOut(() =>
        {
            CityManager.instance?.DestroyCity(true);
            UIWindow.ShowClean(null);
            Manager.uiWindows.signInOverlay.OpenSignedOut();
            Manager.uiComponents.incomingMarchesFrame.SetActive(false);
        });

    private static void LogOut(Action leaveGame) =>
        Manager.LogOutAccount(() =>
        {
            leaveGame();
            Forget(PlayerPreferences);
            Manager.LogOutOfFacebookIfLoggedIn();
            if (Manager.isSocialAuthenticated)
                Manager.SocialSignOut();
        });

    private static void Forget(string[] preferences)
    {
        foreach (var key in preferences)
            Preferences.Delete(key);
        Preferences.Save();
    }
}
