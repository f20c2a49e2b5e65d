/*
 * Runs the hospital screen, where a selection of wounded is set row by row and then healed.
 * ListWounded recounts the wounded and beds and carries earlier choices into the new selection.
 * The bars, buttons and hint are drawn in UpdateUI, which is reached through the Changed event of
 * the cost view. Both healing buttons end in Heal, the instant one by way of GoldSpending.
 */
namespace tovo.UI;

/// <summary>Where the player chooses how many of the wounded to heal, on a timer or at once for gold.</summary>
[NamedScreen(Constants.WINDOW_HOSPITAL)]
public sealed partial class UIWindowHospital : SimpleTweenScreen
{
    private uint _maxAllowedTroops;
    private Node _noTroopsArea = null!;
    private ScrollView _troopsScrollRect = null!;
    private RecyclingList _rows = null!;
    private UIBuildingRequiredResources _healingCostObject = null!;
    private Button _healButton = null!;
    private Button _instantHealButton = null!;
    private Label _healButtonLabel = null!;
    private Label _instantHealLabel = null!;
    private Label _hint = null!;
    private ProgressBar _hospitalCapacityInfo = null!;

    public HealSelection TroopsToHealList { get; private set; } = new([], null);
    public uint TotalTroopsToHeal => TroopsToHealList.TotalSelected;
    public int HealTime => TroopsToHealList.Seconds;
    public int GoldCost => TroopsToHealList.GoldCost;

    /// <summary>
    /// Three conditions must hold together: enough beds, enough resources and no healing under way.
    /// Gold is not among them; UpdateUI checks it for the instant button.
    /// </summary>
    public bool CanStartHeal =>
        TroopsToHealList.Fits(_maxAllowedTroops)
        && TroopsToHealList.Cost.IsCovered()
        && !GameManager.isHealingTroopsInProgress;

    protected override void OnShow()
    {
        // Starts from an empty selection, so choices from an earlier showing are not adopted by
        // the first recount.
        TroopsToHealList = new([], null);
        KeepUpToDate(ListWounded);
        _troopsScrollRect.ScrollToStart();
    }

    private void ListWounded()
    {
        var chosen = TroopsToHealList;
        _maxAllowedTroops = HealSelection.Beds;
        TroopsToHealList = HealSelection.OfPlayer();
        // The order matters: SelectAll sets the starting amounts, and Adopt then applies what was
        // chosen before the recount. Reversed, SelectAll would overwrite those choices.
        TroopsToHealList.SelectAll();
        TroopsToHealList.Adopt(chosen);
        _rows.Count = TroopsToHealList.Entries.Count;
        _troopsScrollRect.SetActive(_rows.Count > 0);
        _noTroopsArea.SetActive(_rows.Count == 0);
        UpdateTroopHealData();
    }

    /// <summary>
    /// Does not call UpdateUI itself; that follows from the cost view's Changed event.
    /// </summary>
    private void UpdateTroopHealData() => _healingCostObject.ShowCosts(TroopsToHealList.Cost);

    private void UpdateUI()
    {
        var isHealing = GameManager.isHealingTroopsInProgress;
        var hasGold = GameManager.Instance.GoldProperty.Value >= GoldCost;
        _hospitalCapacityInfo.ShowBeds(TotalTroopsToHeal, _maxAllowedTroops);
        _healButton.Interactable = CanStartHeal;
        _healButtonLabel.Text = Utils.FormatTime(HealTime);
        _instantHealButton.Interactable = CanStartHeal && hasGold;
        _instantHealLabel.Text = Utils.FormatNumber(GoldCost);
        _instantHealLabel.Color = hasGold ? Color.White : Color.Red;

        _hint.SetActive(isHealing || TotalTroopsToHeal > _maxAllowedTroops);
        // When healing is running and beds are short as well, the message about the running
        // healing wins.
        _hint.Term = isHealing ? "HealingInProgress" : "HospitalTooFewBeds";
    }

    private void OnHealClick() => Heal(instant: false);

    private void OnInstantHealClick() => GoldSpending.Spend(() => GoldCost, () => Heal(instant: true));

    private void Heal(bool instant)
    {
        // Repeated here because the instant path arrives through a callback, by which time the
        // state may differ from when the button was drawn.
        if (!CanStartHeal)
            return;
        GameManager.Instance.StartHeal(TroopsToHealList.GenerateJsonWithCurrentSelectedTroops(), instant, leave: Close);
    }

    private static void OnInfoClick() => BuildingScreens.OpenInformation(BuildingsTypes.HOSPITAL);
}
