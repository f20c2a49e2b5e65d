/*
 * Shows the player's troops in a grid with their total, the running training, a menu for training
 * the tapped troop and a tab of march presets. SetBarracks pulls fresh figures from the game
 * singletons, and ClearView empties the grid and drops the timer. Choose sends an unlocked troop
 * to the training menu and a locked one to the research offer. SetTroopsStats stands apart: it
 * writes matchup wording into tables held by Game.
 */
using static tovo.Troops.TroopTypes;

namespace tovo.Troops;

/// <summary>The barracks' panel of the building details: every troop, the running training and the training menu.</summary>
public sealed partial class UIBarracksWindow : View
{
    /// <summary>
    /// Both sides must mirror each other: infantry is strong against cavalry, so cavalry lists
    /// infantry as a weakness.
    /// </summary>
    private static readonly (int Kind, int[] Strong, int[] Weak)[] Matchups =
    [
        (INFANTRY, [CAVALRY, SIEGE], [RANGED]),
        (RANGED, [INFANTRY, SIEGE], [CAVALRY]),
        (CAVALRY, [RANGED, SIEGE], [INFANTRY]),
        (SIEGE, [], [INFANTRY, CAVALRY, RANGED]),
    ];

    private RecyclingList grid = null!;
    private Label totalTroopsLabel = null!;
    private Node _tabs = null!;
    private Toggle troopsTabButton = null!;
    private Toggle _presetsTabButton = null!;
    private Node _troopsTab = null!;
    private UIMarchPresetsList _marchPresets = null!;
    private UIQueueTimer timerDisplay = null!;
    private TrainTroopsTimer? _training;
    private bool _makesWayForPreset;

    public UITrainTroopsMenu trainTroopsMenu { get; private set; } = null!;

    /// <summary>Words what each kind is strong and weak against, in the current language.</summary>
    public static void SetTroopsStats()
    {
        foreach (var (kind, strong, weak) in Matchups)
        {
            Game.Instance.TroopStrongAgainst[kind] = Words(strong);
            Game.Instance.TroopWeakAgainst[kind] = Words(weak);
        }

        // Puts a separator before each term and skips the first, so two kinds give three strings:
        // term, comma, term. Siege's empty strong list gives a dash.
        static string[] Words(int[] kinds) =>
            kinds.Length == 0
                ? ["-"]
                : [.. kinds.SelectMany(kind => new[] { ", ", Localization.Get(KindTerm(kind)) }).Skip(1)];
    }

    public static void OpenMarchPresets()
    {
        UIMoreMenu.OpenBuildingDetails(BuildingsTypes.BARRACKS);
        var barracks = GameManager.Instance.uiScripts.uiBuildingDetails.Node.GetInChildren<UIBarracksWindow>();
        barracks?._presetsTabButton.IsOn = true;
    }

    public void SetBarracks()
    {
        grid.Count = GameManager.Instance.troops.Count;
        totalTroopsLabel.Text = Localization.Fact("BarracksTotalTroops", Utils.FormatNumber(TrainingRules.TotalTroops));

        // A timer with no time left counts as no training, which hides the display.
        var training = Game.Instance.TrainTimer is { TimeLeft: > 0 } running ? running : null;
        timerDisplay.SetActive(training != null);
        // Compares with the timer shown last, so refreshing during the same training does not
        // start the display again.
        if (training != _training)
            timerDisplay.DisplayTimer(_training = training);
    }

    public void ClearView()
    {
        timerDisplay.DisplayTimer(_training = null);
        if (!GameManager.isShuttingDown)
            grid.Count = 0;
    }

    protected override void OnEnabled()
    {
        trainTroopsMenu.SetActive(false);
        _tabs.SetActive(!Game.Instance.MultipleHeroesEnabled);
        // If the panel was last disabled by the preset editor, the troops tab is not forced on and
        // the player returns to the presets.
        if (!_makesWayForPreset)
            troopsTabButton.IsOn = true;
    }

    // The editor of a preset leads back to the presets.
    protected override void OnDisabled() => _makesWayForPreset = UIWindow.current?.Get<UISelectMarchTroops>() != null;

    private void Choose(UITroopButton button)
    {
        if (button.isLocked)
            TrainingRules.OfferResearch();
        else
            trainTroopsMenu.ShowTrainMenu(button.Troop);
    }

    private void ShowTab(bool presets)
    {
        trainTroopsMenu.SetActive(false);
        _troopsTab.SetActive(!presets);
        _marchPresets.SetActive(presets);
    }
}
