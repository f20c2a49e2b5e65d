/*
 * Carries out the actions of the sign-in page. An email login must pass Check, the two social
 * logins must pass Terms.Demand, and a new account is started only by the callback given to a
 * confirmation dialog.
 */
namespace tovo.Accounts;

public sealed partial class UIAccountSignIn : AccountForm
{
    private static GameManager Manager => GameManager.Instance;

    public void LogIn()
    {
        if (!Check())
            return;
        AccountManager.SignInAccount(email.Text, password.Text);
        // The address stays for another try, but the password has to be typed again.
        password.Text = "";
    }

    public void SubmitFacebook()
    {
        if (Terms.Demand())
            Manager.LogInWithFacebook(new LoginParams().SetForFacebookLogIn());
    }

    public void SubmitGooglePlay()
    {
        if (Terms.Demand())
            Manager.SocialAuthenticateAnew(PlayGamesConnectionType.Login);
    }

    public void StartNewAccount() =>
        UIGeneralModalWithConfirmation.AskTerms(
            "StartNewAccount",
            "NewGameConfirmation",
            AccountManager.StartNewAccount
        );

    public override void ShowError(string text)
    {
        // The block is lifted first, so that the player can use the form again once the error
        // shows.
        Manager.UnBlockUI();
        base.ShowError(text);
    }

    protected override string? FindMistake() => IsFieldEmpty(password) ? "FieldsEmpty" : null;

    protected override void OnEnabled() => _returnButton.SetActive(!Overlay.IsSignedOut);

    protected override void OnDisabled()
    {
        HideError();
        email.Text = password.Text = "";
    }

    private static void ReturnToOwnKingdom() => Manager.InitGame();
}
