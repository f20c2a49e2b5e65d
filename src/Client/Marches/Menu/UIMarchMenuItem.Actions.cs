/*
 * Holds what a row's buttons do. SetButtons lays out the orders for the record shown, and each
 * order finds its target through the fields that the row's Set methods filled. Cancelling a rally
 * and recalling reinforcements lock button1 until the answer, then go through Finish; recalls of
 * marches and gatherings do not end the row here.
 */
namespace tovo.Marches;

public sealed partial class UIMarchMenuItem
{
    public void RecallMarch()
    {
        // Reinforcements are tested by their own field because their rows set no menuItemType. A
        // gathering is recalled without an item, but a march needs one, so a player without it is
        // offered the item instead.
        if (currentReinforcement != null)
            RecallReinforcements(currentReinforcement);
        else if (menuItemType == UIMarchMenuItemType.Gathering)
            Manager.StartGatheringRecall(m_Id);
        else if (Game.Instance.Items.GetMarchRecallItem(GameManager.gameType) is { } item)
            AskToRecall(item);
        else
            OwnMarches.OfferRecallItem();
    }

    public void CancelMarch() =>
        UIGeneralModalWithConfirmation.AskTerms(
            "Notice",
            "CancelRallyMessage",
            () =>
            {
                // The cancel order sits on button1, and locking it prevents a second request while
                // the first is unanswered. This happens only once the player has confirmed.
                button1.Interactable = false;
                OwnMarches.CancelOwnRally(Finish);
            },
            replacing: true
        );

    public void GoToMarch()
    {
        // A march moves, so its position is looked up at each click. Rallies and reinforcements
        // set no type and use the last arm. If no place is found, the click does nothing.
        var place = menuItemType switch
        {
            UIMarchMenuItemType.March => OwnMarches.PositionOf(m_Id),
            UIMarchMenuItemType.Gathering => Manager
                .PlayerGatheringsInfo.FirstOrDefault(gathering => gathering.gatheringId == m_Id)
                ?.GridPosition,
            UIMarchMenuItemType.Army => gridCoords,
            _ => currentRally?.Target?.Coordinates ?? currentReinforcement?.GridPosition,
        };
        if (place is { } position)
            Manager.GoToMapGridPosition(position);
    }

    public void SpeedUpMarch() => OwnMarches.OpenSpeedUps(m_Id);

    /// <summary>
    /// Only the confirmation starts the recall; both answers are logged.
    /// </summary>
    private void AskToRecall(ItemMarchRecall item) =>
        UIGeneralModalWithConfirmation.AskTerms(
            "MarchRecall",
            "AreYouSureMarchRecallPopUp",
            () =>
            {
                MetricsManagerHandler.Log_ActionCityView("March Recall", "March Menu Recall button");
                Manager.StartMarchRecall(item, m_Id, isInBattle: false);
            },
            () => MetricsManagerHandler.Log_ActionCityView("MarchRecall", "March Recall Modal Cancel button"),
            replacing: true
        );

    private void RecallReinforcements(ActiveReinforcement reinforcement)
    {
        button1.Interactable = false;
        Server.Ask(
            Manager,
            response =>
                RequestManager.Instance.RecallReinforcements(reinforcement.PlayerID, reinforcement.WonderId, response),
            refused: Server.Explain,
            answered: Finish
        );
    }

    private void Finish(bool hasSucceeded)
    {
        // Unlocks on failure too, so that the player can try again on the row that stays.
        button1.Interactable = true;
        if (hasSucceeded)
            End();
    }

    /// <summary>
    /// The special order takes the first button and the map the second: Recall gives Recall and
    /// GoTo. With None the map moves up to the first button and the second is hidden.
    /// </summary>
    private void SetButtons(MarchButtonType action)
    {
        var hasAction = action != MarchButtonType.None;
        SetButton(button1, hasAction ? action : MarchButtonType.GoTo);
        SetButton(button2, hasAction ? MarchButtonType.GoTo : MarchButtonType.None);
    }

    /// <summary>
    /// None shares the map's look in the last arm, which does not matter as the button is hidden.
    /// </summary>
    private void SetButton(Button button, MarchButtonType type)
    {
        button.SetActive(type != MarchButtonType.None);
        (string Term, Action Click, Tone Tone) look = type switch
        {
            MarchButtonType.Recall => ("MarchMenuRecall", RecallMarch, Tone.Red),
            MarchButtonType.Cancel => ("Cancel", CancelMarch, Tone.Red),
            _ => ("SeeOnMapButton", GoToMarch, Tone.Blue),
        };
        button.Named(look.Term).Caption().Term = look.Term;
        button.Clicked.Set(look.Click);
        button.SetTone(look.Tone);
    }
}
