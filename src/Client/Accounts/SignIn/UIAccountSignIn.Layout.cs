/*
 * Lays out the sign-in page and ties its controls to the handlers in the other part of the class.
 * Build assigns the email and password fields and the return button, so the handlers that read
 * them rely on it having run. LogIn can be reached from its button and from submitting the
 * password field.
 */
namespace tovo.Accounts;

public sealed partial class UIAccountSignIn
{
    private Button _returnButton = null!;

    /// <summary>
    /// The header gets no close handler. The corner button takes that place and is kept in a field,
    /// because OnEnabled has to show or hide it at each opening.
    /// </summary>
    protected override Node Build() =>
        Theme.Page(
            Theme
                .Header(Theme.Title("SignInTitle"), onClose: null)
                .With(_returnButton = Theme.CloseButton(ReturnToOwnKingdom).Anchor(Align.TopRight, -18, -10)),
            Theme
                .Banner("splash_kingdom", height: null)
                .Grow()
                .With(Ui.Image("logo_zund").Width(480).Anchor(Align.Top, y: -16)),
            Theme.Card(
                AccountWidgets.Field("SignInEmail", out email),
                AccountWidgets.Field("SignInPassword", out password, FieldKind.Password),
                Error,
                Theme
                    .Buttons(
                        Theme.Button(
                            "ForgotPasswordButton",
                            () => Overlay.OpenView(Overlay.forgotPassword),
                            Tone.Plain
                        ),
                        Theme.Button("SignInButton", LogIn)
                    )
                    .Margin(top: 12)
            ),
            Theme.Section("SignInOtherWays"),
            Theme.Buttons(
                AccountWidgets.IconButton(AccountWidgets.FacebookIcon, "ServiceFacebook", SubmitFacebook),
                AccountWidgets.IconButton(AccountWidgets.GamesIcon, "ServiceGooglePlay", SubmitGooglePlay)
            ),
            Terms.Margin(24, 12),
            Theme.Footer(AccountWidgets.IconButton("icon_castle", "StartNewAccount", StartNewAccount, Tone.Plain))
        );

    /// <summary>
    /// Subscribed on creation, not in OnEnabled, where each opening would add one more handler.
    /// </summary>
    protected override void OnCreated() => password.Submitted.Add(_ => LogIn());
}
