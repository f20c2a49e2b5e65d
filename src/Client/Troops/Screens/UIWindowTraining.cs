/*
 * Lets the player choose a category and a tier, then train the amount set in the cost controls.
 * ShowTroops binds the category's troops to reusable tiles, and SelectHighest or a tap leads to
 * SetSelectedTroop. That method publishes the troop through SelectedTroop, which updates name,
 * text and picture, and passes it to the cost controls. Their CanTrainTroops value in turn
 * switches the train button.
 */
namespace tovo.UI;

/// <summary>Where the player picks a kind and a tier of troop, sets an amount and starts its training.</summary>
[NamedScreen(Constants.WINDOW_TRAINING)]
public sealed partial class UIWindowTraining : SimpleTweenScreen
{
    /// <summary>
    /// Keys are matched with case, so a quest must use these lower-case words; an unknown word
    /// falls back to infantry in Guide.
    /// </summary>
    private static readonly Dictionary<string, int> _troopTypeLinks = new()
    {
        ["infantry"] = TroopTypes.INFANTRY,
        ["ranged"] = TroopTypes.RANGED,
        ["cavalry"] = TroopTypes.CAVALRY,
        ["siege"] = TroopTypes.SIEGE,
    };

    private readonly ToggleGroup _toggleGroup = new();
    /// <summary>
    /// Grows to the largest category shown so far and is not shrunk; its order matches the troops
    /// of the current category.
    /// </summary>
    private readonly List<UITroopTrainingItem> _tiles = [];
    private Node _troopsArea = null!;
    private UITroopTrainingCost _costObject = null!;
    private Button _trainButton = null!;
    private Label _troopName = null!;
    private Label _troopDescription = null!;
    private Label _totalTroopsLabel = null!;
    private Image _troopImage = null!;

    public ReactiveProperty<Troop?> SelectedTroop { get; } = new();

    /// <summary>Kept from one showing to the next.</summary>
    public int SelectedTroopCategory { get; private set; } = TroopTypes.INFANTRY;
    public int SelectedTroopTier { get; set; }

    /// <summary>Set by a quest before the screen shows: opens its category and points at the train button.</summary>
    public bool HasGuidance { get; set; }
    public string SelectedTroopCategoryString { get; set; } = "";

    private List<Troop> TroopsOfCategory =>
        GameManager.Instance.troops.FindAll(troop => troop.Type == SelectedTroopCategory);

    public void SetSelectedTroop(Troop troop, UITroopTrainingItem tile)
    {
        SelectedTroop.Value = troop;
        SelectedTroopTier = (int)troop.Tier;
        foreach (var other in _tiles)
            other.IsSelected.Value = other == tile;
        _costObject.Set(troop);
    }

    protected override void OnCreated()
    {
        // OnDisabled sets the selection to null; the filter keeps that null from reaching
        // Describe.
        WhileAlive(SelectedTroop.WhereNotNull().Subscribe(Describe));
        WhileAlive(_costObject.CanTrainTroops.Subscribe(canTrain => _trainButton.Interactable = canTrain));
    }

    protected override void OnShow()
    {
        // Comes first, because it may change the category that the tabs and tiles below are set up
        // for.
        if (HasGuidance)
            Guide();
        foreach (var toggle in _toggleGroup.Toggles)
            toggle.SetSilently((int)toggle.Node.Require<UITroopTypeToggle>().Type == SelectedTroopCategory);
        KeepUpToDate(ShowTroops);
        // Picks by index from the tiles, so ShowTroops must have created them before.
        SelectHighest();
    }

    protected override void OnDisabled()
    {
        SelectedTroop.Value = null;
        // Guidance holds for one showing; a quest has to set it again for the next.
        HasGuidance = false;
        UIManager.Instance.DestroyActiveGuideArrow();
        _trainButton.Node.KillTweens();
        // A pulse stopped halfway would leave the button enlarged, up to 1.1 times, so its scale
        // is restored after the tween is killed.
        _trainButton.Node.LocalScale = Vector3.One;
    }

    private void Guide()
    {
        UIManager.Instance.AddGuideArrow(_trainButton, showParticles: true);
        _trainButton.Node.TweenScale(1.1f, 0.3f).SetDelay(0.5f).SetLoops(4, LoopType.Yoyo);
        SelectedTroopCategory = _troopTypeLinks.GetValueOrDefault(SelectedTroopCategoryString, TroopTypes.INFANTRY);
    }

    private void ShowCategory(UITroopTypeToggle.ToggleType type)
    {
        // A tab that reports the current category again must not reset the player's chosen tier.
        if (SelectedTroopCategory == (int)type)
            return;
        SelectedTroopCategory = (int)type;
        ShowTroops();
        SelectHighest();
    }

    private void ShowTroops()
    {
        var troops = TroopsOfCategory;
        while (_tiles.Count < troops.Count)
            _tiles.Add(AddTile());
        // Spare tiles are hidden rather than destroyed: with five tiles and four troops, the tile
        // at index 4 goes inactive.
        foreach (var (index, tile) in _tiles.Index())
            tile.SetActive(index < troops.Count);
        // Zip stops at the shorter list, so the spare tiles keep their old troop while hidden.
        foreach (var (troop, tile) in troops.Zip(_tiles))
        {
            tile.IsLocked = troop.IsLocked();
            tile.Set(troop, troop.CountAtHome());
        }
        _costObject.Refresh();
        _totalTroopsLabel.Text = Localization.Fact(
            "BarracksTotalTroops",
            Utils.FormatNumberKilo(TrainingRules.TotalTroops)
        );
    }

    private void SelectHighest()
    {
        var troops = TroopsOfCategory;
        // Takes the last unlocked troop, which is the highest tier as long as the list runs
        // upward. With the first two of four unlocked the index is 1; with none it is -1, the
        // pattern fails and no selection is made.
        if (troops.FindLastIndex(troop => !troop.IsLocked()) is >= 0 and var highest)
            SetSelectedTroop(troops[highest], _tiles[highest]);
    }

    private void Choose(UITroopTrainingItem tile)
    {
        if (tile.IsLocked)
            TrainingRules.OfferResearch();
        else
            SetSelectedTroop(tile.Troop, tile);
    }

    private void Describe(Troop troop) =>
        (_troopName.Text, _troopDescription.Text, _troopImage.SpriteName) = (
            troop.Name,
            troop.Description,
            troop.SpriteName
        );

    private void Train()
    {
        // Checks both the troop and the cost controls again, so a call without a selection or with
        // an unpayable amount does nothing.
        if (SelectedTroop.Value is not { } troop || !_costObject.CanTrainTroops.Value)
            return;
        GameManager.Instance.StartTrain(troop.Tier, troop.Type, _costObject.TroopNumber.Value, leave: Close);
    }

    private void ShowTroopStats() =>
        UIWindowTroopInfo.Open(SelectedTroop.Value, UIWindowTroopInfo.GoBackToWindowDef.Train);
}
