/*
 * Offers a batch of the tapped troop, limited by what the stock pays for, and describes its time
 * and upkeep. ShowTrainMenu sets the troop through the base menu's Toggle, and Confirm acts on the
 * chosen amount.
 */
namespace tovo.Troops;

/// <summary>Trains the troop tapped in the barracks window, up to what the resources pay for.</summary>
public sealed class UITrainTroopsMenu : TroopAmountMenu
{
    protected override string ConfirmTerm => "Train";

    protected override bool StartsTraining => BusyQueue.Barracks.Timer == null;

    protected override ResourceBill UnitCost => selectedTroop.TrainCost;
    protected override uint Largest => selectedTroop.LargestPaidBatch();

    public void ShowTrainMenu(Troop troop)
    {
        type.Text = Localization.Fact("TroopsType", troop.TypeName);
        Toggle(troop);
        TrainingRules.ReportOpening();
    }

    protected override void DescribeAmount()
    {
        duration.Text = selectedTroop.TrainingTimeText(troopNumber);
        // Upkeep is written in red with a minus sign, unless the troop costs none.
        upkeep.Text = Localization.Fact(
            "Upkeep",
            selectedTroop.Upkeep == 0 ? UpkeepOfAmount : $"[{Utils.ColorToHex(Color.Red)}] -{UpkeepOfAmount}[-]"
        );
    }

    protected override void Confirm()
    {
        // The queue is looked at again on confirming: without a timer the training starts,
        // otherwise the player is offered a speed-up of the running one and the menu hides.
        if (StartsTraining)
        {
            GameManager.Instance.StartTrain(selectedTroop.Tier, selectedTroop.Type, troopNumber);
            return;
        }
        BusyQueue.Barracks.OfferSpeedUp();
        SetActive(false);
    }
}
