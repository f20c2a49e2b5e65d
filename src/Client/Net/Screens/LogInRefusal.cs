namespace tovo.Net;

/// <summary>Says why the server would not let the player in, and offers the one way on.</summary>
// TODO(accounts): remove this and its terms once the sign-in and banned overlays take over
public static class LogInRefusal
{
    public static void ShowUnknownAccount() =>
        Notice.Ask("SignInFailedTitle", "InvalidLoginCredentials", "Continue", EnterByDevice);

    public static void ShowSignedOut() =>
        Notice.Ask(
            "SignedOutTitle",
            "SignedOutDescription",
            "SignedOutStartAnew",
            () => GameManager.Instance.InitGame(new LoginParams().SetForNewAccount())
        );

    public static void ShowBan(DateTime? until, string reason)
    {
        var text = until is { } end
            ? Localization.Get("BannedUntilDescription", ("DATE", end.ToLocalTime().ToString("d MMMM yyyy, HH:mm")))
            : Localization.Get("BannedDescription");
        if (reason != "")
            text += "\n\n" + Localization.Get("BannedReason", ("REASON", reason));
        NativeDialog.Show(Localization.Get("BannedTitle"), text, Localization.Get("TryAgain"), EnterByDevice);
    }

    private static void EnterByDevice() => GameManager.Instance.InitGame();
}
