namespace tovo.Accounts;

/// <summary>Registers an address and a password for the account that is being played.</summary>
public sealed partial class UINewAccount : AccountForm
{
    private const int ShortestPassword = 6;
    private const string UsualDescription = "EmailRegistrationDescription";

    private bool _isWaiting;

    public void Submit()
    {
        if (_isWaiting || !Check())
            return;
        _isWaiting = true;
        var address = email.Text;
        AccountManager.CreateNewAccount(address, password.Text, response => OnReply(response, address));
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
        description.Term = UsualDescription;
        validationOverlay.SetActive(false);
    }

    private void OnReply(Response response, string address)
    {
        _isWaiting = false;
        if (response.Succeeded)
        {
            AccountManager.accountEmail = address;
            if (IsActiveAndEnabled)
                ShowValidationNotice();
            AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.connectEmail);
        }
        else if (response.Message.ToJsonString().Contains("ER_DUP_ENTRY"))
            ShowError(Localization.Get("EmailAlreadyExists"));
        else
            ShowError(Localization.Get("RegistrationFailed"));
    }
}
