/*
 * Lets the player build up a selection of wounded troops and start healing it, on a timer or for
 * gold. ListWounded rebuilds the selection from the player's current state, then either refills
 * it, after QueueAll, or carries the earlier choices over. Every change of amounts ends in
 * ShowSelection, which redraws the grid, costs, time and buttons from that one selection.
 * StartHeal sends it off as JSON once it fits the beds.
 */
namespace tovo.Troops;

/// <summary>The hospital's panel of the building details: the wounded are queued kind by kind, or all at once.</summary>
public sealed partial class UIHospital : View
{
    private HealSelection _selection = new([], null);
    /// <summary>
    /// While true, ListWounded fills the selection anew on each recount. Choosing an amount by
    /// hand, or having the menu open during a recount, turns it off.
    /// </summary>
    private bool _queuesAll;
    private uint maxAllowedTroops;
    private RecyclingList grid = null!;
    private ScrollView scrollView = null!;
    private ProgressBar progressBarCapacity = null!;
    private Label selectedHealLabel = null!;
    private Label healButtonTimeLabel = null!;
    private Label instantHealButtonGoldCostLabel = null!;
    private UIBuildingRequiredResources _costs = null!;
    private Button defaultMoreInformationButton = null!;
    private Button healButton = null!;
    private Button instantHealButton = null!;
    private Node noTroopsToHealContainer = null!;
    private Node _healingInProgress = null!;

    public UIHealTroopsTypeMenu healTroopsMenu { get; private set; } = null!;

    /// <summary>
    /// Capping the subtrahend keeps the unsigned result from wrapping: with 100 beds and 120
    /// selected this gives 100 - 100 = 0.
    /// </summary>
    private uint bedsLeftInHospital => maxAllowedTroops - Math.Min(maxAllowedTroops, _selection.TotalSelected);

    /// <summary>Selects as many as the beds hold and the resources pay for, and goes on following the resources.</summary>
    public void QueueAll()
    {
        _queuesAll = true;
        // The notice needs both a false result from Fill and an empty selection, so a partly
        // filled one is shown without a message.
        if (!_selection.Fill(maxAllowedTroops, ResourceBill.Stock) && _selection.TotalSelected == 0)
            UINotification.Instance.ShowTerms("ActionNotCompleted", "NotEnoughResources");
        ShowSelection();
    }

    public void Heal() => StartHeal(instant: false);

    /// <summary>
    /// The price is passed as a function, so it can be read from the selection current at that
    /// moment, even after a recount has replaced the object.
    /// </summary>
    public void InstantHeal() => GoldSpending.Spend(() => _selection.GoldCost, () => StartHeal(instant: true));

    protected override void OnEnabled()
    {
        healTroopsMenu.SetActive(false);
        (_selection, _queuesAll) = (new([], null), false);
        KeepUpToDate(ListWounded);
        scrollView.ScrollToStart();
    }

    private void ListWounded()
    {
        // Keeps the old selection, because the field is about to be replaced and Adopt needs the
        // earlier choices.
        var chosen = _selection;
        maxAllowedTroops = HealSelection.Beds;
        _selection = HealSelection.OfPlayer();
        // Opening the menu ends the re-queueing, which would undo what is chosen there.
        _queuesAll &= !healTroopsMenu.Node.Active;
        if (_queuesAll)
            _selection.Fill(maxAllowedTroops, ResourceBill.Stock);
        else
            _selection.Adopt(chosen);
        // Must come after the selection is filled or adopted, since the free beds are worked out
        // from its total.
        healTroopsMenu.Follow(_selection, bedsLeftInHospital);
        ShowSelection();
        ShowWhetherHealing();
    }

    private void ShowWhetherHealing()
    {
        var isHealing = GameManager.isHealingTroopsInProgress;
        // Reads the grid count that ShowSelection has just set, so ListWounded calls this method
        // last. Running healing also keeps the list visible when nobody is left in it.
        var isEmpty = grid.Count == 0 && !isHealing;
        _healingInProgress.SetActive(isHealing);
        noTroopsToHealContainer.SetActive(isEmpty);
        scrollView.SetActive(!isEmpty);
        defaultMoreInformationButton.SetActive(!isHealing && !isEmpty);
    }

    private void UpdateTroop(HealSelection.Entry entry, uint amount)
    {
        (entry.Selected, _queuesAll) = (amount, false);
        ShowSelection();
    }

    private void ShowSelection()
    {
        grid.Count = _selection.Entries.Count;
        var cost = _selection.Cost;
        selectedHealLabel.Text = Utils.FormatNumber(_selection.TotalSelected);
        progressBarCapacity.ShowBeds(_selection.TotalWounded, maxAllowedTroops);
        _costs.ShowCosts(cost, listed: _selection.UnitCosts);
        healButton.Interactable = instantHealButton.Interactable = _selection.TotalSelected > 0 && cost.IsCovered();
        healButtonTimeLabel.Text = Utils.FormatTime(_selection.Seconds);
        instantHealButtonGoldCostLabel.Text = Utils.FormatNumber(_selection.GoldCost);
    }

    private void StartHeal(bool instant)
    {
        // Checked against the beds at the last recount; a selection that does not fit ends in a
        // failure notice and nothing is sent.
        if (!_selection.Fits(maxAllowedTroops))
        {
            UINotification.Instance.ShowFailure();
            return;
        }
        GameManager.Instance.StartHeal(
            _selection.GenerateJsonWithCurrentSelectedTroops(),
            instant,
            leave: () => UIWindow.ShowClean(null)
        );
    }

    private static void ShowInformation() => BuildingScreens.OpenInformation(BuildingsTypes.HOSPITAL);
}
