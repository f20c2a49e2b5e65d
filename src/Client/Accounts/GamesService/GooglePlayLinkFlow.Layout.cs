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
                introView = Intro(),
                newGameView = Question(
                    "icon_castle",
                    Theme.Body("ConnectToGoogleNewGameDescription"),
                    Theme.Button("ConnectToGoogleNewGame", Login)
                ),
                switchAccountView = Question(
                    AccountWidgets.GamesIcon,
                    switchLabelDesc = Theme.Body().Plain(),
                    Theme.Button("ConnectToGoogleSwitch", SwitchAccounts)
                ),
                loseAccountView = Question(
                    "error_icon",
                    Theme.Strong("ConnectToGoogleLoseDescription").Tint(Palette.Danger),
                    Theme.Button("ConnectToGoogleLose", Login, Tone.Red)
                )
            )
        );

    private Node Intro() =>
        Ui.Column(
            Theme.Gap,
            Theme
                .Banner("account_bridge", height: 380)
                .With(Theme.Icon(AccountWidgets.GamesIcon, 150).Anchor(Align.Top, y: -30)),
            Theme.Body("GoogleConnectDescription").Centered(),
            TermsConsent.Notice(),
            AccountWidgets.IconButton(AccountWidgets.GamesIcon, "LinkAccountButton", IntroButtonOnClick, Tone.Green)
        );

    private Node Question(string icon, Label text, Button yes) =>
        Ui.Column(
            Theme.Gap,
            AccountWidgets.Emblem(Theme.Icon(icon)),
            text.Centered().Margin(bottom: Theme.Gap),
            Theme.Buttons(Theme.Button("Cancel", Close, Tone.Plain), yes)
        );
}
