namespace tovo.Accounts;

/// <summary>What this device remembers of the player's dealings with the games service.</summary>
internal static class GamesPreferences
{
    private const string Connected = "googlePlayConnected";
    private const string Declined = "declinedGooglePlayConnect";
    private const string SignedOut = "signOutGooglePlayConnect";
    private const string ProgressSaved = "googleProgressSaved";

    public static bool WantsToBeLeftAlone => Preferences.Has(Declined) || Preferences.Has(SignedOut);
    public static bool HasLinkedBefore => Preferences.Has(ProgressSaved);

    public static void NoteSignIn() => Note(Connected, Declined, SignedOut);

    public static void NoteRefusal() => Note(Declined, Connected);

    public static void NoteSignOut() => Note(SignedOut, Connected, ProgressSaved);

    public static void NoteLink(string userId)
    {
        Preferences.SetString(ProgressSaved, userId);
        Preferences.Save();
    }

    private static void Note(string key, params string[] obsolete)
    {
        Preferences.SetInt(key, 1);
        Array.ForEach(obsolete, Preferences.Delete);
        Preferences.Save();
    }
}
