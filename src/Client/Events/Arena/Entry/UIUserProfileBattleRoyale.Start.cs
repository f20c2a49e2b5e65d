namespace tovo.Events;

// The checks between the start button and the queue.
public sealed partial class UIUserProfileBattleRoyale
{
    private const string Metrics = "Arena Event";

    private Routine? _sendingHome;

    private static bool HasAnythingOut =>
        Manager.PlayerMarchesInfo.Count
            + Manager.PlayerGatheringsInfo.Count
            + Game.Instance.ActiveReinforcements.Count
            + MarchManager.OffensiveRalliesInvolved
        > 0;

    private static UIGeneralModalWithConfirmation Question => Manager.uiModals.generalModalWithConfirmation;

    public void StartGame()
    {
        if (!_taps.Accepts())
            return;
        if (eventStarting)
            Inform("ArenaMatchmakingAnnouncementNotification");
        else if (!UnfinishedEvents.Any())
            Inform("ArenaMatchmakingEventEndingNotification");
        else if (HasAnythingOut)
            Inform("ArenaMatchmakingMarchesError");
        else if (Game.Instance.EmbassyDetails?.TotalReinforcementsReceived.Value > 0)
            Ask("ArenaMatchmakingReinforcementsError", "Active Reinforcement", SendReinforcementsHome);
        else if (Manager.PlayerIncomingMarches.Count == 0)
            CheckEquipmentSkillsAndJoinModal();
        else if (Manager.PlayerIncomingMarches.Any(march => march.MarchType != March.Type.Reinforce))
            Ask("ArenaMatchmakingIncomingMarchesPopup", "Incoming Marches", CheckEquipmentSkillsAndJoinModal);
        else
            Manager.ShowNotice(
                "ArenaMatchmakingIncomingMarchesPopupTitle",
                null,
                Localization.Get("ArenaIncomingReinforcementsErrorText")
            );
    }

    /// <param name="terms">What the terms of the title and the text begin with.</param>
    private static void Inform(string terms) =>
        Manager.ShowNotice(terms + "Title", null, Localization.Get(terms + "Text"));

    /// <param name="confirmed">Closes the question when it is done with it.</param>
    private static void Ask(string terms, string subject, Action confirmed)
    {
        UIModal.Instance.HideExistingAndShow(Question);
        Question.SetValues(
            () => Answer("OK", confirmed),
            () => Answer("Cancel", Question.CloseModal),
            Localization.Get(terms + "Title"),
            Localization.Get(terms + "Text")
        );

        void Answer(string button, Action action)
        {
            MetricsManagerHandler.Log_ActionCityView(Metrics, $"{subject} Modal {button} button");
            action();
        }
    }

    private void SendReinforcementsHome()
    {
        if (_sendingHome is not { IsDone: false })
            _sendingHome = StartRoutine(ISendReinforcementsHome());
    }

    private IEnumerator ISendReinforcementsHome()
    {
        var response = new Response();
        yield return Manager.m_RequestManager.SendReinforcementsHome(response);
        if (!response.Succeeded)
        {
            UINotification.Instance.ShowFailure();
            yield break;
        }
        Game.Instance.EmbassyDetails?.ReleaseTroops();
        // He may have thought better of it while the reply was on its way.
        if (Question.Node.Active)
            CheckEquipmentSkillsAndJoinModal();
    }

    // The questions share one modal, so each is closed at once, before the next is filled in.
    private void CheckEquipmentSkillsAndJoinModal()
    {
        var isDressed = Game.Instance.HeroBattleRoyaleEquipment.CurrentEquipmentItems.Any(piece => piece.IsEquipped);
        if (!CanPrepare || (isDressed && Lord.GetAssignSkillPointsCount() > 0))
        {
            Join();
            return;
        }
        UIModal.Instance.HideExistingAndShow(Question);
        Question.SetValues(
            JoinWithDefaults,
            Join,
            Localization.Get("Warning"),
            Localization.Get("ArenaSetDefaultsQuestion")
        );

        void JoinWithDefaults()
        {
            SetDefaultItemsAndSkills();
            Join();
        }

        static void Join()
        {
            UIModal.Instance.HideAll();
            Manager.JoinArena();
        }
    }
}
