/*
 * Lets a signed-out player ask for a new password by email. GoResetAccountPassword checks the
 * address and hands it to ForgotPassword, which sends the request and leads to a modal or, when
 * the reply was lost, to another request. The send button is locked while a request runs, and
 * OnEnabled resets the page for each opening.
 */
namespace tovo.Accounts;

/// <summary>Asks the server for a letter with a new password.</summary>
public sealed class UIResetPassword : View
{
    private TextField account = null!;
    private Label outputDisplay = null!;
    private Button actionButton = null!;

    private static GameManager Manager => GameManager.Instance;
    private static UIAccountOverlay Overlay => Manager.uiWindows.signInOverlay;

    public void GoResetAccountPassword()
    {
        var isValid = Utils.IsEmailValid(account.Text);
        // A valid address also wipes the message left by an earlier invalid one.
        outputDisplay.Text = isValid ? "" : Localization.Get("EmailNotValid");
        if (isValid)
            ForgotPassword(account.Text);
    }

    public void ForgotPassword(string accountEmail)
    {
        // Locked so that a second tap cannot send a second request. Acceptance does not unlock it;
        // the next OnEnabled does, while a refusal unlocks it at once.
        actionButton.Interactable = false;
        Manager.ForgotAccountPassword(
            accountEmail,
            accepted: reply => Tell(WhereToFind(reply.Text("letter"))),
            refused: refusal => AskAgainOrGiveUp(accountEmail, refusal)
        );
    }

    protected override Node Build() =>
        Theme.Page(
            Theme.Header(Theme.Title("ResetPassword"), onClose: null, () => Overlay.OpenView(Overlay.signIn)),
            Theme.Banner("account_gate", height: null).Grow(),
            Theme.Advice(Theme.Body("ResetPasswordDescription")),
            Theme.Card(
                AccountWidgets.Field("SignInEmail", out account),
                outputDisplay = Theme.Strong().Tint(Palette.Danger).Centered().MinHeight(48)
            ),
            Theme.Footer(
                actionButton = AccountWidgets.IconButton(
                    "mail_icon",
                    "ResetPasswordSend",
                    GoResetAccountPassword,
                    Tone.Green
                )
            )
        );

    protected override void OnEnabled()
    {
        actionButton.Interactable = true;
        account.Text = outputDisplay.Text = "";
    }

    /// <param name="path">Only the game's own server tells it.</param>
    private static string WhereToFind(string path) =>
        path == ""
            ? Localization.Get("ForgotPasswordAskHost")
            : Localization.Get("ForgotPasswordSuccesful", ("PATH", path));

    private static void Tell(string text) => Manager.ShowGeneralModal(Localization.Get("ResetPassword"), "", text);

    /// <summary>
    /// Sorts refusals in three ways. One that is not lost ends in a modal, worded as "try later"
    /// for code 0 and as a failure for other codes. A lost one repeats the request with the same
    /// address, but only while the page is open, so closing the page ends the repetition.
    /// </summary>
    private void AskAgainOrGiveUp(string accountEmail, Response refusal)
    {
        actionButton.Interactable = true;
        if (!refusal.IsLost)
            Tell(Localization.Get(refusal.Code == 0 ? "PleaseTryAgainLater" : "ForgotPasswordFailed"));
        else if (IsActiveAndEnabled)
            // No log-in follows that would settle it, and the server writes no second letter.
            ForgotPassword(accountEmail);
    }
}
