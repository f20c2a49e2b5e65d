/*
 * StartGame goes through the obstacles in order and acts on the first it meets; some only inform
 * the player, others ask him and go on if he confirms. The way through leads to
 * CheckEquipmentSkillsAndJoinModal, which may offer default skills and gear, and ends in
 * GameManager.JoinArena.
 */
namespace tovo.Events;

// The checks between the start button and the queue.
public sealed partial class UIUserProfileBattleRoyale
{
    private const string Metrics = "Arena Event";

    public void StartGame()
    {
        if (!_taps.Accepts())
            return;
        // The order decides which message shows when several obstacles hold. The empty march list
        // must be tested before the Any below it: Any is false on an empty list, and the player
        // would land in the last branch, which refuses him. A single march that is not a
        // reinforcement brings the question; reinforcements alone bring the refusal.
        if (eventStarting)
            Inform("ArenaMatchmakingAnnouncementNotification");
        else if (!UnfinishedEvents.Any())
            Inform("ArenaMatchmakingEventEndingNotification");
        else if (Game.Instance.User.KingdomPass.IsActive)
            UINotification.Instance.ShowFailure("ServerArenaAbroad");
        else if (UseItemConditions.HasTroopsAway())
            Inform("ArenaMatchmakingMarchesError");
        else if (Game.Instance.EmbassyDetails?.TotalReinforcementsReceived.Value > 0)
            Ask("ArenaMatchmakingReinforcementsError", "Active Reinforcement", SendReinforcementsHome);
        else if (Manager.PlayerIncomingMarches.Count == 0)
            CheckEquipmentSkillsAndJoinModal();
        else if (Manager.PlayerIncomingMarches.Any(march => march.MarchType != March.Type.Reinforce))
            Ask("ArenaMatchmakingIncomingMarchesPopup", "Incoming Marches", CheckEquipmentSkillsAndJoinModal);
        else
            UIGeneralModal.InformTerms(
                "ArenaMatchmakingIncomingMarchesPopupTitle",
                "ArenaIncomingReinforcementsErrorText"
            );
    }

    /// <param name="terms">What the terms of the title and the text begin with.</param>
    private static void Inform(string terms) => UIGeneralModal.InformTerms(terms + "Title", terms + "Text");

    private static void Ask(string terms, string subject, Action confirmed)
    {
        UIGeneralModalWithConfirmation.AskTerms(
            terms + "Title",
            terms + "Text",
            () => Answer("OK", confirmed),
            () => Answer("Cancel", null),
            replacing: true
        );

        void Answer(string button, Action? action)
        {
            // Both answers are logged, before the action runs; Cancel has no action, so it does
            // nothing more.
            MetricsManagerHandler.Log_ActionCityView(Metrics, $"{subject} Modal {button} button");
            action?.Invoke();
        }
    }

    /// <summary>
    /// Joining goes on only from the accepted handler, after the embassy's own record has let the
    /// troops go.
    /// </summary>
    private void SendReinforcementsHome() =>
        Server.Ask(
            this,
            Manager.m_RequestManager.SendReinforcementsHome,
            _ =>
            {
                Game.Instance.EmbassyDetails?.ReleaseTroops();
                CheckEquipmentSkillsAndJoinModal();
            },
            loader: true
        );

    private void CheckEquipmentSkillsAndJoinModal()
    {
        // The question is skipped when the lord cannot be prepared, or when he wears at least one
        // piece and has at least one point assigned. Twelve points and no gear still bring it up.
        var isDressed = Game.Instance.HeroBattleRoyaleEquipment.CurrentEquipmentItems.Any(piece => piece.IsEquipped);
        if (!CanPrepare || (isDressed && Lord.GetAssignSkillPointsCount() > 0))
        {
            Join();
            return;
        }
        UIGeneralModalWithConfirmation.AskTerms(
            "Warning",
            "ArenaSetDefaultsQuestion",
            JoinWithDefaults,
            Join,
            replacing: true
        );

        void JoinWithDefaults()
        {
            SetDefaultItemsAndSkills();
            Join();
        }

        // Refusing the defaults also leads here: the player then joins with the lord as he is.
        static void Join()
        {
            UIModal.Instance.HideAll();
            Manager.JoinArena();
        }
    }
}
