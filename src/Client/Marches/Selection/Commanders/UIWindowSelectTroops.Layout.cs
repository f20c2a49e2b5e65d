/*
 * Builds the troop selection window as a stack of three layers: the page itself, the commander
 * picker and the question of the rally time, the last two hidden at first. Build assigns the
 * widget fields, so the rest of the class can use them only afterwards. The rows are missing here,
 * because MakeRows puts them into the list later. RefreshLabels keeps the totals, the button texts
 * and the yard up to date.
 */
namespace tovo.UI;

public sealed partial class UIWindowSelectTroops
{
    /// <summary>
    /// RefreshTroops checks whether this is active and leaves the rows alone while it is not.
    /// </summary>
    private Node _page = null!;
    private Node _commanderCard = null!;
    /// <summary>
    /// RefreshLabels hands it to WarnOfFullHospital together with the march type.
    /// </summary>
    private Node _hospitalWarning = null!;
    private CommanderPopupButton _commanderButton = null!;
    private CommanderWindowTalentsHelper _talents = null!;
    private Label _commanderName = null!;
    private Node _picker = null!;
    private CommanderPopup commandersPopup = null!;
    /// <summary>
    /// Its answer sets RallyMarchTime, hides the question and calls Setup on this window.
    /// </summary>
    private RallyTimeHelper rallyTimeHelper = null!;
    /// <summary>
    /// Starts hidden; RefreshLabels gives it the selection and the height of its parent.
    /// </summary>
    private MusterYard _yard = null!;
    private ScrollView _list = null!;
    /// <summary>
    /// Covers the list, and MakeRows shows it when there are no troops at home.
    /// </summary>
    private Node _noTroops = null!;
    private Label selectedUnitsCount = null!;
    private Label selectedTroopPower = null!;
    private Label selectedTroopLoad = null!;
    /// <summary>
    /// Has no sprite until RefreshLabels picks the stamina or the bag icon.
    /// </summary>
    private Image _loadIcon = null!;
    private FightRating _rating = null!;
    /// <summary>
    /// Switches between clear and max, matching what the next press will do.
    /// </summary>
    private Label clearMaxButtonLabel = null!;
    private Button marchButton = null!;
    /// <summary>
    /// Sits in the price place of the march button but shows the travel time.
    /// </summary>
    private Label marchTime = null!;

    protected override Node Build() =>
        Ui.Stack(
            _page = Theme.Screen(
                "SelectTroopsTitle",
                Close,
                _commanderCard = CommanderCard(),
                _hospitalWarning = SelectionRules.Warning("MarchHospitalFull"),
                Ui.Column(Theme.SmallGap, _yard = Node.With<MusterYard>().Hidden(), _list = Theme.List())
                    .With(_noTroops = UITroopSelectorOverlay.Notice("NoTroopsAtHome", "troop_tier_1_1").Cover())
                    .Grow(),
                Totals(),
                Theme.Footer(
                    Theme.Buttons(
                        Theme
                            .Button(out clearMaxButtonLabel, "ClearButton", OnClearButtonPressed, Tone.Blue)
                            .Named("Clear Or Max"),
                        marchButton = Theme
                            .PriceButton(out marchTime, "icon_hourglass", OnMarchButtonPressed, "March")
                            .Named("Start March")
                    )
                )
            ),
            _picker = Picker().Hidden(),
            rallyTimeHelper = new Node("Rally Time Helper").Add(new RallyTimeHelper(this)).Hidden()
        );

    private Node CommanderCard()
    {
        _commanderButton = Node.With<CommanderPopupButton>();
        // A tap on the portrait does the same as the button beside it; the commander passed by the
        // event is ignored.
        _commanderButton.onUserSelectedCommander += _ => OnTapCommanderButton();
        _talents = new Node("Talents").Add(new CommanderWindowTalentsHelper(slotSize: 104, showUpgradeArrow: false));
        return Theme.Slate(
            Ui.Row(
                Theme.Gap,
                _commanderButton,
                Ui.Column(Theme.SmallGap, _commanderName = Theme.Heading().OneLine(), _talents.Align(Align.Left))
                    .Grow(),
                Theme.Button("ChangeCommander", OnTapCommanderButton, Tone.Blue).Small().MaxWidth(240)
            )
        );
    }

    private Node Totals() =>
        Theme.Well(
            Ui.Row(
                Theme.SmallGap,
                Theme.IconAmount(Theme.Icon("icon_members", 52), selectedUnitsCount = Theme.Body()).Grow(),
                _rating = Node.With<FightRating>()
            ),
            Ui.Row(
                Theme.SmallGap,
                Theme.IconAmount(Theme.Icon("icon_power", 52), selectedTroopPower = Theme.Body()).Grow(),
                Theme.IconAmount(_loadIcon = Theme.Icon(size: 52), selectedTroopLoad = Theme.Body()).Grow()
            )
        );

    /// <summary>
    /// Must run during Build, since it creates commandersPopup and subscribes to its selection.
    /// Closing the dialog merely hides it, so the attached commander stays as it was.
    /// </summary>
    private Node Picker()
    {
        commandersPopup = new Node("Commander Picker").Add(new CommanderPopup(columns: 4));
        commandersPopup.onItemSelected += OnCommanderSelected;
        return Theme.Dialog(
            "ChooseCommander",
            () => _picker.SetActive(false),
            Theme.Body("ChooseCommanderHint").Centered().Balanced(),
            commandersPopup
        );
    }
}
