namespace tovo.Troops;

/// <summary>Chooses how many of one kind the hospital window is to heal.</summary>
public sealed class UIHealTroopsTypeMenu : TroopAmountMenu
{
    private HealSelection.Entry injuredTroops = null!;

    public event Action<HealSelection.Entry, uint>? Queued;

    protected override string ConfirmTerm => "QueueHeal";

    protected override ResourceBill UnitCost => selectedTroop.HealCost;
    protected override bool CanConfirm => troopNumber > 0 && base.CanConfirm;

    /// <summary>A kind that already has a selection can only be lowered.</summary>
    public void ShowHealTroopTypeMenu(HealSelection.Entry entry, uint bedsLeft)
    {
        injuredTroops = entry;
        type.Text = $"{Localization.Get("TroopsType")} {entry.Troop.TypeName}";
        Toggle(entry.Troop, entry.Selected > 0 ? entry.Selected : Math.Min(entry.Wounded, bedsLeft));
        MetricsManagerHandler.Log_ActionCityView("Heal", $"Tier {entry.Troop.Tier} Troops Window");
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
