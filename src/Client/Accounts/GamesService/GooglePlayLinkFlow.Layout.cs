namespace tovo.Accounts;

public abstract partial class GooglePlayLinkFlow
{
    private Node container = null!;
    private Node introView = null!;
    private Node newGameView = null!;
    private Node switchAccountView = null!;
    private Node loseAccountView = null!;
    private Label switchLabelDesc = null!;

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("ConnectToGoogle"),
            Close,
            container = Ui.Column(
                introView = AccountWidgets.LinkIntro(
                    AccountWidgets.GamesIcon,
                    "GoogleConnectDescription",
                    TermsConsent.Notice(),
                    IntroButtonOnClick
                ),
                newGameView = Question(
                    "icon_castle",
                    Theme.Body("ConnectToGoogleNewGameDescription"),
                    Theme.Button("ConnectToGoogleNewGame", Login).Deciding()
                ),
                switchAccountView = Question(
                    AccountWidgets.GamesIcon,
                    switchLabelDesc = Theme.Body().Plain(),
                    Theme.Button("ConnectToGoogleSwitch", SwitchAccounts).Deciding()
                ),
                loseAccountView = Question(
                    "error_icon",
                    Theme.Strong("ConnectToGoogleLoseDescription").Tint(Palette.Danger),
                    Theme.Button("ConnectToGoogleLose", Login, Tone.Red)
                )
            )
        );

    private Node Question(string icon, Label text, Button yes) =>
        Ui.Column(
            Theme.Gap,
            AccountWidgets.Emblem(Theme.Icon(icon)),
            text.Centered().Margin(bottom: Theme.Gap),
            Theme.Buttons(Theme.Button("Cancel", Close, Tone.Plain), yes)
        );
}
