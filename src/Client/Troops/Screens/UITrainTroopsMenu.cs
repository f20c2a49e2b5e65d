namespace tovo.Troops;

/// <summary>Trains the troop tapped in the barracks window, up to what the resources pay for.</summary>
public sealed class UITrainTroopsMenu : TroopAmountMenu
{
    protected override string ConfirmTerm => "Train";

    private ResourceBill Cost => selectedTroop.TrainCost * troopNumber;

    public void ShowTrainMenu(Troop troop)
    {
        type.Text = $"{Localization.Get("TroopsType")}: {troop.TypeName}";
        Toggle(troop, troop.LargestPaidBatch());
        TrainingRules.ReportOpening();
    }

    protected override void DescribeAmount()
    {
        duration.Text = selectedTroop.TrainingTimeText(troopNumber);
        upkeep.Text = $"{Localization.Get("Upkeep")}: [{Utils.ColorToHex(Color.Red)}] -{UpkeepOfAmount}[-]";
    }

    protected override void UpdateResources()
    {
        resourceGrid.Show(Cost, onlyThoseOf: selectedTroop.TrainCost);
        confirmButton.Interactable = Cost.IsCovered();
    }

    /// <summary>Only the first resource that is short leads on, and for its full cost.</summary>
    protected override void ShowResourcesWindowForResource(int resourceType)
    {
        if (resourceType == ResourceBill.Types.FirstOrDefault(resource => Cost.Shortfall()[resource] > 0))
            UIResourcesItemsAmount.Open(resourceType, uint.CreateSaturating(Cost[resourceType]));
    }

    protected override void Confirm()
    {
        if (GameManager.isTrainingTroopsInProgress)
            OfferSpeedUp();
        else
            GameManager.Instance.StartTrain(selectedTroop.Tier, selectedTroop.Type, troopNumber);
    }

    private void OfferSpeedUp()
    {
        UIGeneralModalWithConfirmation
            .Ask(
                Localization.Get("TrainingInProgress"),
                Localization.Get("TrainInProgressSpeedUpCurrentTrain"),
                () =>
                {
                    if (Game.Instance.TrainTimer is { TimeLeft: > 0 } timer)
                        UIWindowSpeedup.Open(timer);
                }
            )
            .CustomizeForSpeedUp();
        SetActive(false);
    }
}
