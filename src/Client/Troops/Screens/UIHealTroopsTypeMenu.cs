namespace tovo.Troops;

/// <summary>Chooses how many of one kind the hospital window is to heal.</summary>
public sealed class UIHealTroopsTypeMenu : TroopAmountMenu
{
    private HealSelection.Entry injuredTroops = null!;
    private uint _bedsLeft;

    public event Action<HealSelection.Entry, uint>? Queued;

    protected override string ConfirmTerm => "QueueHeal";

    protected override ResourceBill UnitCost => selectedTroop.HealCost;
    protected override uint Largest =>
        injuredTroops.Selected > 0 ? injuredTroops.Selected : Math.Min(injuredTroops.Wounded, _bedsLeft);

    /// <summary>A kind that already has a selection can only be lowered.</summary>
    public void ShowHealTroopTypeMenu(HealSelection.Entry entry, uint bedsLeft)
    {
        (injuredTroops, _bedsLeft) = (entry, bedsLeft);
        type.Text = Localization.Fact("TroopsType", entry.Troop.TypeName);
        Toggle(entry.Troop);
        MetricsManagerHandler.Log_ActionCityView("Heal", $"Tier {entry.Troop.Tier} Troops Window");
    }

    /// <summary>The wounded have been counted anew, while the menu may be open on some of them.</summary>
    public void Follow(HealSelection selection, uint bedsLeft)
    {
        if (!Node.Active)
            return;
        if (selection.Entries.FirstOrDefault(entry => entry.Troop == selectedTroop) is { } entry)
            (injuredTroops, _bedsLeft) = (entry, bedsLeft);
        else
            SetActive(false);
    }

    protected override void DescribeAmount()
    {
        duration.Text = Utils.FormatTime((int)(troopNumber * (float)selectedTroop.TimeNeededToHeal));
        upkeep.Text = Localization.Fact("Upkeep", UpkeepOfAmount);
    }

    protected override void OnCreated() => resourceGrid.ShowsStock = true;

    protected override void Confirm()
    {
        Queued?.Invoke(injuredTroops, troopNumber);
        SetActive(false);
    }
}
