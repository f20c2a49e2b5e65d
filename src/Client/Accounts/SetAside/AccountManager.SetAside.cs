namespace tovo.Accounts;

// What nothing calls now.
public static partial class AccountManager
{
    /// <summary>Logs out and leaves the city on the screen.</summary>
    public static void LogOutOfAccount() =>
        LogOut(() =>
        {
            UIWindow.ShowClean(null);
            UIWindow.ClearHistory();
        });
}
