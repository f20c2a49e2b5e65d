/*
 * Builds the window for one incoming march and stores the controls that its logic later fills or
 * hides. Build assigns the fields while it puts the tree together, so they are null until it has
 * run. It places a banner on top, a scrolling list of cards below and a footer with the map
 * button. Visibility and texts that depend on the watchtower are left to Refresh.
 */
namespace tovo.Marches;

public sealed partial class UIIncomingMarchDetails
{
    private Label incomingMarchText = null!;
    private Label playerName = null!;
    private Label allianceName = null!;
    private Label playerCoordinates = null!;
    private Label marchType = null!;
    private Image marchTypeIcon = null!;
    private ProgressBar marchProgressBar = null!;
    private Label attackingTroops = null!;
    private Label heroLevel = null!;
    private Label heroName = null!;
    /// <summary>
    /// Counterpart of noHero: ShowLord shows one of the two, or neither while the tower is too low.
    /// </summary>
    private Node heroInBattle = null!;
    private Node noHero = null!;
    private Node researchHeader = null!;
    private Node troopsHeader = null!;
    /// <summary>
    /// Shares its place with _friend. ShowKind shows exactly one of them, and their equal height of
    /// 340 keeps the list below from moving.
    /// </summary>
    private Node _foe = null!;
    private Node _friend = null!;
    private Node _footer = null!;
    /// <summary>
    /// Lies inside the troopsHeader card, so hiding the card hides the rows too. Its children are
    /// destroyed and made anew at each refresh, so keep nothing fixed in it; the same goes for
    /// _researchRows.
    /// </summary>
    private Node _troopRows = null!;
    private Node _researchRows = null!;
    private Node _upgradeAdvice = null!;
    private ScrollView _list = null!;

    /// <summary>
    /// The order of the arguments is the order on the screen. A control that is assigned here must
    /// stay assigned even if it is moved, since Refresh touches them without a null check.
    /// </summary>
    protected override Node Build() =>
        Theme.Window(
            "IncomingMarchTitle",
            _foe = Theme.Banner("watchtower_lookout", height: 340),
            _friend = Theme.Banner("march_road", height: 340),
            _list = Theme.List(
                Sighting(),
                heroInBattle = Theme.CardRow(
                    Theme.Icon("icon_crown", 96),
                    Ui.Column(4, heroName = Theme.Strong().Plain(), heroLevel = Theme.Body()).Grow()
                ),
                noHero = Theme.CardRow(
                    Theme.Icon("icon_player", 80).Opacity(0.5f),
                    Theme.Body("IncomingMarchNoLord").Grow()
                ),
                troopsHeader = Theme.Card(
                    Heading("emblem_army", "Troops", attackingTroops = Theme.Heading()),
                    _troopRows = Ui.Column()
                ),
                researchHeader = Theme.Card(
                    Heading("research_icon", "IncomingMarchResearch"),
                    _researchRows = Ui.Column()
                ),
                _upgradeAdvice = Theme.Advice(Theme.Body("IncomingMarchAdvice"))
            ),
            _footer = Theme.Footer(Theme.Button("IncomingMarchSeeEnemy", ShowEnemyOnMap, Tone.Blue))
        );

    /// <summary>
    /// The title grows to take the free width, which pushes the value to the far end. The research
    /// card passes no value.
    /// </summary>
    private static Node Heading(string icon, string term, Label? value = null) =>
        Ui.Row(Theme.SmallGap, Theme.Icon(icon, 72), Theme.Heading(term).Grow(), value);

    /// <summary>
    /// The card on top of the list, with the type, sender and arrival. Its icon and texts start
    /// empty and are set by ShowKind and ShowSender, the bar by UpdateProgress.
    /// </summary>
    private Node Sighting() =>
        Theme.Card(
            Ui.Row(
                Theme.Gap,
                marchTypeIcon = Theme.Icon(size: 150),
                Ui.Column(
                        4,
                        incomingMarchText = Theme.Heading().Plain(),
                        marchType = Theme.Body(),
                        playerName = Theme.Body().Plain(),
                        allianceName = Theme.Body().Plain(),
                        playerCoordinates = Theme.Body()
                    )
                    .Grow()
            ),
            marchProgressBar = Theme.ProgressBar()
        );
}
