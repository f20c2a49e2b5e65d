namespace tovo.Accounts;

/// <summary>The identities, besides the device, that the account is bound to.</summary>
public static partial class AccountManager
{
    public static string accountEmail = "";

    public static bool IsFbAuthentificated { get; set; }
    public static bool IsGPAuthentificated { get; set; }

    /// <summary>The games-service identity linked to the account; empty when there is none.</summary>
    public static string GooglePlayUserId { get; set; } = "";

    /// <summary>Whether the account is bound to any identity; it says nothing about the connection.</summary>
    public static bool IsLoggedIn() =>
        IsFbAuthentificated || IsGPAuthentificated || !string.IsNullOrEmpty(accountEmail);

    public static void ResetData()
    {
        accountEmail = "";
        GooglePlayUserId = "";
        IsFbAuthentificated = false;
        IsGPAuthentificated = false;
    }
}
