namespace tovo.Accounts;

/// <summary>What the forms that take an address and a password have in common.</summary>
public abstract class AccountForm : View
{
    private protected TextField email = null!;
    private protected TextField password = null!;

    private protected TermsConsent Terms { get; } = Node.With<TermsConsent>();
    private protected Label Error { get; } = AccountWidgets.ErrorLabel();

    private protected static UIAccountOverlay Overlay => GameManager.Instance.uiWindows.signInOverlay;

    public static bool IsFieldEmpty(TextField input) => string.IsNullOrEmpty(input.Text);

    public virtual void ShowError(string text)
    {
        Error.Text = text;
        Error.SetActive(true);
    }

    public void HideError()
    {
        Error.Text = "";
        Error.SetActive(false);
    }

    /// <summary>The term for the first thing that is wrong, once the address is known to be valid.</summary>
    protected abstract string? FindMistake();

    /// <summary>Whether the form may be sent; if not, it says why.</summary>
    protected bool Check()
    {
        HideError();
        if (!Terms.Demand())
            return false;
        if ((Utils.IsEmailValid(email.Text) ? FindMistake() : "EmailAddressNotValid") is not { } mistake)
            return true;
        ShowError(Localization.Get(mistake));
        return false;
    }
}
