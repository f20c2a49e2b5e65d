/*
 * Checks the registration form, sends it and handles the reply. Submit passes two callbacks:
 * OnRegistered stores the address and shows the notice, and OnRefused chooses an error.
 * ContinueGame then leaves the notice by hiding the screens.
 */
namespace tovo.Accounts;

/// <summary>Registers an address and a password for the account that is being played.</summary>
public sealed partial class UINewAccount : AccountForm
{
    private const int ShortestPassword = 6;
    private const string UsualDescription = "EmailRegistrationDescription";

    public void Submit()
    {
        if (!Check())
            return;
        // Copied before the request, since the field may be cleared by the time the reply comes.
        var address = email.Text;
        AccountManager.CreateNewAccount(address, password.Text, () => OnRegistered(address), OnRefused);
    }

    public void ShowValidationNotice()
    {
        validationOverlayBody.Text = Localization.Get(
            "ValidateEmailPopUpText",
            ("EMAIL_ADDRESS", AccountManager.accountEmail)
        );
        validationOverlay.SetActive(true);
    }

    public void ContinueGame()
    {
        GameManager.Instance.ScreenManager.HideAll();
        UIWindow.ShowClean(null);
    }

    /// <summary>
    /// The order decides which mistake is named. An empty password with a filled retype counts as a
    /// mismatch, two empty ones give FieldsEmpty, and "abcde" typed twice is too short, while six
    /// characters pass.
    /// </summary>
    protected override string? FindMistake() =>
        password.Text != passwordRetype.Text ? "PasswordsDontMatch"
        : IsFieldEmpty(password) ? "FieldsEmpty"
        : password.Text.Length < ShortestPassword ? "PasswordTooShort"
        : null;

    protected override void OnEnabled()
    {
        HideError();
        email.Text = "";
    }

    protected override void OnDisabled()
    {
        password.Text = passwordRetype.Text = "";
        // A special description therefore lasts for one showing only.
        description.Term = UsualDescription;
        validationOverlay.SetActive(false);
    }

    private void OnRegistered(string address)
    {
        AccountManager.accountEmail = address;
        // The form may have been closed during the request. The address is still stored and the
        // event tracked, but no notice appears.
        if (IsActiveAndEnabled)
            ShowValidationNotice();
        AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.connectEmail);
    }

    private void OnRefused(Response refusal)
    {
        // A taken address is recognised by the duplicate-entry text in the message, so this
        // depends on the server passing that text on.
        var isTaken = refusal.Message.ToJsonString().Contains("ER_DUP_ENTRY");
        // A broken link is not the address's fault, and is about to close the form.
        if (refusal.Code == 0)
            Server.Explain(refusal);
        else
            ShowError(Localization.Get(isTaken ? "EmailAlreadyExists" : "RegistrationFailed"));
    }
}
