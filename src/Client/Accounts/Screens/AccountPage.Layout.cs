/*
 * Lays out the account page as two columns, one for a bound account and one for an unbound one, of
 * which OnEnabled shows one. Bound also creates the rows for email, Facebook and Google Play,
 * whose nodes and labels are kept so that ShowAccountDetails can fill or hide each by itself.
 */
namespace tovo.Accounts;

public partial class AccountPage
{
    private Node loggedIn = null!;
    private Node loggedOut = null!;
    private Node secureAccountButton = null!;
    private Image userAvatar = null!;
    private Label playerName = null!;
    private Label userEmail = null!;
    private Label facebookAccount = null!;
    private Label googleplayAccount = null!;
    private Node _emailRow = null!;
    private Node _facebookRow = null!;
    private Node _googlePlayRow = null!;

    /// <summary>
    /// The bound column starts hidden and the unbound one visible, until OnEnabled has asked
    /// AccountManager.
    /// </summary>
    protected override Node Build() =>
        Ui.Column(
            Theme.Gap,
            Theme.Banner("account_gate", height: null).Grow(),
            loggedIn = Bound().Hidden(),
            loggedOut = Unbound()
        );

    /// <summary>
    /// Gives back two things: the row, to be shown or hidden as a whole, and through "value" the
    /// label inside it that takes the name or address.
    /// </summary>
    private static Node Identity(string icon, string term, out Label value) =>
        Theme.CardRow(
            Theme.Icon(icon, 88),
            Ui.Column(Theme.Caption(term), value = Theme.Strong().Plain().Ellipsis(1)).Grow(),
            Theme.Icon("mark_check")
        );

    private Node Bound() =>
        Ui.Column(
            Theme.Gap,
            Theme.Slate(
                Ui.Row(
                    28,
                    Theme.Portrait(out userAvatar, size: 170),
                    Ui.Column(4, playerName = Theme.Heading().Plain(), Theme.Body("AccountIsSafe")).Grow()
                )
            ),
            _emailRow = Identity("mail_icon", "SignInEmailLabel", out userEmail),
            _facebookRow = Identity(AccountWidgets.FacebookIcon, "ServiceFacebook", out facebookAccount).Hidden(),
            _googlePlayRow = Identity(AccountWidgets.GamesIcon, "ServiceGooglePlay", out googleplayAccount),
            secureAccountButton = SecureButton(),
            Theme.Footer(
                Theme.Buttons(
                    Theme.Button("SignInOtherAccount", SignInAccount, Tone.Blue),
                    Theme.Button("Logout", Logout, Tone.Red)
                )
            )
        );

    private Node Unbound() =>
        Ui.Column(
            Theme.Gap,
            Theme.Advice(Theme.Body("AccountIsNotSafe")),
            SecureButton(),
            Theme.Divider(),
            Theme.Body("AccountHasAnother").Centered(),
            Theme.Button("SignInOtherAccount", SignInAccount, Tone.Blue)
        );

    /// <summary>
    /// Makes a new button on every call. The one in Bound is kept in secureAccountButton, to be
    /// hidden once an email is known; the one in Unbound comes and goes with its column.
    /// </summary>
    private Node SecureButton() =>
        AccountWidgets.IconButton("icon_lock", "SecureAccount", SecureAccount, Tone.Green).Node;
}
