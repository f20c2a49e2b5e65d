namespace tovo.Troops;

/// <summary>What the training and the healing menu share: one troop, and an amount from a slider or a field.</summary>
public abstract partial class TroopAmountMenu : View
{
    private Label name = null!;
    private Label troopStrong = null!;
    private Label troopWeak = null!;
    private Image troopIcon = null!;
    private Slider amountSlider = null!;
    private TextField amount = null!;
    private Button confirmButton = null!;

    protected Label type { get; private set; } = null!;
    protected Label upkeep { get; private set; } = null!;
    protected Label duration { get; private set; } = null!;
    protected UIBuildingRequiredResources resourceGrid { get; private set; } = null!;

    protected Troop selectedTroop { get; private set; } = null!;
    protected uint troopNumber => (uint)amountSlider.Value;
    protected string UpkeepOfAmount => Utils.FormatNumber((long)troopNumber * selectedTroop.Upkeep);
    protected ResourceBill Cost => UnitCost * troopNumber;
    protected abstract ResourceBill UnitCost { get; }
    protected abstract string ConfirmTerm { get; }
    protected virtual bool StartsTraining => false;

    /// <summary>Fills the menu with the largest amount chosen, then opens it if closed and closes it if open.</summary>
    protected void Toggle(Troop troop)
    {
        selectedTroop = troop;
        name.Text = troop.Name;
        troopIcon.SpriteName = troop.SpriteName;
        troopStrong.Text = Matchup("TroopsStrongPoints", Color.Green, troop.StrongAgainst());
        troopWeak.Text = Matchup("TroopsWeakPoints", Color.Red, troop.WeakAgainst());
        amountSlider.Max = Largest;
        amountSlider.SetSilently(amountSlider.Max);
        SetRequirements();
        SetActive(!Node.Active);
    }

    /// <summary>How many can be chosen now.</summary>
    protected abstract uint Largest { get; }

    protected override void OnEnabled() => KeepUpToDate(Refresh);

    /// <summary>Writes the duration and the upkeep of the chosen amount.</summary>
    protected abstract void DescribeAmount();

    protected abstract void Confirm();

    private static string Matchup(string term, Color color, string kinds) =>
        Localization.Fact(term, $"[{Utils.ColorToHex(color)}]{kinds}");

    private void UpdateConfirmButton() => confirmButton.Interactable = troopNumber > 0 && resourceGrid.CanStartBuild();

    private void Refresh()
    {
        amountSlider.SetMaxSilently(Largest);
        SetRequirements();
    }

    private void SetRequirements()
    {
        amount.SetSilently(Utils.FormatNumber(troopNumber));
        ShowRequirements();
    }

    private void ShowRequirements()
    {
        DescribeAmount();
        resourceGrid.ShowCosts(Cost, listed: UnitCost);
    }

    // The amount counts as it is typed, and an emptied field is none.
    private void CheckSliderInput(string text)
    {
        amountSlider.SetSilently(text.Length == 0 ? 0 : Math.Max(1, amount.Number));
        if (text.Length > 0 && amount.Number != troopNumber)
            amount.SetSilently($"{troopNumber}");
        ShowRequirements();
    }

    // Enter alone asks for all.
    private void SetSliderInput(string text)
    {
        if (troopNumber == 0)
            amountSlider.SetSilently(amountSlider.Max);
        SetRequirements();
    }

    private void ShowTroopStats()
    {
        var modal = GameManager.Instance.uiModals.troopStats;
        modal.SetTroop(selectedTroop);
        UIModal.Instance.Show(modal);
    }
}
