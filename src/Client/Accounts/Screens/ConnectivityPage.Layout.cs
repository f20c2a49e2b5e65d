/*
 * Builds one card each for Facebook and Google Play. Every card holds a linked and an unlinked
 * state, bundled in a ServiceOptions whose Show switches between them along with the tick. The
 * refresh methods call Show, so both option fields must have been set by Build before the first
 * refresh.
 */
namespace tovo.Accounts;

public partial class ConnectivityPage
{
    private ServiceOptions facebookOptions = null!;
    private ServiceOptions googlePlayOptions = null!;
    private Label loggedInUserName = null!;
    private Node _signedInButtons = null!;

    protected override Node Build() =>
        Ui.Column(
            Theme.Gap,
            Theme.Banner("account_bridge", Theme.Strong("ConnectivityMotto"), height: null).Grow(),
            Facebook(),
            GooglePlay()
        );

    /// <summary>
    /// Puts the text on top and the buttons below it in the order given.
    /// </summary>
    private static Node State(Label text, params Node[] buttons) => Ui.Column(Theme.Gap, [text, .. buttons]);

    private static Node Card(string icon, string term, ServiceOptions options) =>
        Theme.Card(
            Ui.Row(Theme.Gap, Theme.Icon(icon, 110), Theme.Heading(term).Grow(), options.Tick),
            options.loggedInState,
            options.loggedOutState
        );

    /// <summary>
    /// The options have to exist before Card is called, since it places their tick and both states
    /// in the tree.
    /// </summary>
    private Node Facebook()
    {
        facebookOptions = new(
            State(
                loggedInUserName = Theme.Body().Plain(),
                Theme.Button("DisconnectFacebook", LogOutFacebook, Tone.Red)
            ),
            State(Theme.Body("FacebookConnectDescription"), Theme.Button("ConnectToFacebook", OpenFBInfo, Tone.Blue))
        );
        return Card(AccountWidgets.FacebookIcon, "ServiceFacebook", facebookOptions);
    }

    /// <summary>
    /// Linked and signed in are two different things here. The leaderboard and achievement buttons
    /// are kept apart in _signedInButtons because they need a live sign-in, while the two buttons
    /// below them end the sign-in or the link itself.
    /// </summary>
    private Node GooglePlay()
    {
        googlePlayOptions = new(
            State(
                Theme.Body("ServiceIsLinked"),
                _signedInButtons = Theme.Buttons(
                    AccountWidgets.IconButton("icon_trophy", "GoogleLeaderboards", OpenLeaderboards),
                    AccountWidgets.IconButton("icon_loyalty", "GoogleAchievements", OpenAchievements)
                ),
                Theme.Buttons(
                    Theme.Button("SignOutGooglePlay", Logout, Tone.Plain),
                    Theme.Button("DisconnectGooglePlay", LogOutGoogle, Tone.Red)
                )
            ),
            State(Theme.Body("GoogleConnectDescription"), Theme.Button("ConnectToGoogle", OpenGPInfo, Tone.Blue))
        );
        return Card(AccountWidgets.GamesIcon, "ServiceGooglePlay", googlePlayOptions);
    }

    private sealed record ServiceOptions(Node loggedInState, Node loggedOutState)
    {
        /// <summary>
        /// Created once with the record, so the icon that Card places is the same one that Show
        /// toggles; an expression body would make a new icon on each read.
        /// </summary>
        public Image Tick { get; } = Theme.Icon("mark_check", 80);

        /// <summary>
        /// Both states are set on every call, so exactly one is visible whatever was shown before.
        /// </summary>
        public void Show(bool isLinked)
        {
            Tick.SetActive(isLinked);
            loggedInState.SetActive(isLinked);
            loggedOutState.SetActive(!isLinked);
        }
    }
}
