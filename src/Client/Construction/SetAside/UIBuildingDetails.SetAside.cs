/*
 * Makes the bin button in the details header, decides when it shows, and asks for confirmation
 * before demolishing.
 */
namespace tovo.Construction;

// The bin that tears the building down. No type may be, so it never shows.
public sealed partial class UIBuildingDetails
{
    public void DemolishButton()
    {
        // The question appears only if the check for 1 gold passes. InstantDemolish is handed over
        // as the confirm action, and cancelling just logs the choice.
        if (Manager.CheckIfEnoughGoldAvailable(1))
            UIGeneralModalWithConfirmation.AskTerms(
                "Demolish",
                "AreYouSureDemolishPopUp",
                Manager.InstantDemolish,
                () => MetricsManagerHandler.Log_ActionCityView("Demolish", "Instant Demolish Cancel button"),
                replacing: true
            );
    }

    private Button Bin() =>
        header.demolishButton = Theme
            .IconButton("icon_trash", DemolishButton, Tone.Red, 76)
            .Anchor(Align.TopRight, -20, -20)
            .Named("Demolish");

    /// <summary>
    /// Bin must have run first, since it fills header.demolishButton. The type decides whether the
    /// button shows, isIdle whether it can be pressed.
    /// </summary>
    private void ShowBin(Building building, bool isIdle)
    {
        header.demolishButton.SetActive(Definitions.CanDemolish(building.Type));
        header.demolishButton.Interactable = isIdle;
    }
}
