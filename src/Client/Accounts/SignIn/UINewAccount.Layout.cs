/*
 * Lays out the registration form and, stacked with it, the notice that asks the player to validate
 * the address. Build creates both at once and hides the notice, which ShowValidationNotice later
 * fills and reveals.
 */
namespace tovo.Accounts;

public sealed partial class UINewAccount
{
    private TextField passwordRetype = null!;
    private Node validationOverlay = null!;
    private Label validationOverlayBody = null!;

    /// <summary>
    /// Created with the view and not in Build, so its Term can be set from outside before the form
    /// is laid out. OnDisabled puts the usual term back.
    /// </summary>
    public Label description { get; } = Theme.Body(UsualDescription);

    protected override Node Build() => Ui.Stack(Form(), validationOverlay = Notice().Hidden());

    protected override void OnCreated() => passwordRetype.Submitted.Add(_ => Submit());

    private Node Form() =>
        Theme.Window(
            "SecureAccount",
            Theme.Banner("account_gate", height: null).Grow(),
            Theme.Advice(description),
            Theme.Card(
                AccountWidgets.Field("SignInEmail", out email),
                AccountWidgets.Field("SignInPassword", out password, FieldKind.Password),
                AccountWidgets.Field("SignInRetype", out passwordRetype, FieldKind.Password),
                Error
            ),
            Terms.Margin(24, 12),
            Theme.Footer(
                Theme.Buttons(
                    Theme.Button("SignInInstead", UIAccountOverlay.AskToSignIn, Tone.Plain),
                    Theme.Button("RegisterButton", Submit)
                )
            )
        );

    /// <summary>
    /// The body starts without text because the address it names is known only after registration.
    /// </summary>
    private Node Notice() =>
        Theme.Dialog(
            "ValidateEmailPopUpTitle",
            onClose: null,
            AccountWidgets.Emblem(Theme.Icon("account_secured")),
            validationOverlayBody = Theme.Body().Plain().Centered(),
            Theme.Button("Continue", ContinueGame)
        );
}
