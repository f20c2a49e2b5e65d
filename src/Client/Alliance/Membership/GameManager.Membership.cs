/*
 * Sends the requests for founding, joining and leaving an alliance and for managing its members,
 * and turns each answer into a callback, a notice or a change to a view. Server.Ask carries them,
 * with separate handlers for acceptance and refusal. Leaving clears the local state through
 * ForgetAlliance as soon as it is accepted; OnAllianceLost does the same when the loss is learnt
 * from outside, after closing whatever shows the alliance.
 */
namespace tovo.Core;

// Ways into and out of an alliance. The player's new alliance, rank and tag arrive with the user push.
public partial class GameManager
{
    public static Signal UpdateColorOfAllianceTabWhenJoinAlliance { get; } = new();

    public void LaunchJoinAllianceOrAllianceWindow() => StartRoutine(ILaunchJoinAllianceOrAllianceWindow());

    /// <param name="callback">Hears whether it is taken. An unanswered question counts as taken.</param>
    public void CheckAllianceName(string name, Action<bool> callback) =>
        AskIfTaken(response => m_RequestManager.CheckAllianceName(name, response), "nameTaken", callback);

    public void CheckAllianceAcronym(string acronym, Action<bool> callback) =>
        AskIfTaken(response => m_RequestManager.CheckAllianceAcronym(acronym, response), "acronymTaken", callback);

    /// <param name="callback">Gets the refusal, or null, and whether this was the player's first membership.</param>
    public void CreateAlliance(string allianceName, string allianceAcronym, Action<Response?, bool> callback)
    {
        // Read before the request goes out, because the user push can change it before the answer
        // is handled.
        var isFirst = Game.Instance.User.NeverBeenInAlliance;
        Server.Ask(
            this,
            response => m_RequestManager.CreateAlliance(allianceName, allianceAcronym, response),
            accepted: _ => callback(null, isFirst),
            refused: refusal => callback(refusal, isFirst),
            loader: true
        );
    }

    /// <summary>
    /// Joins by id and reports in notifications, except for the first-membership notice, which is a
    /// modal. The method that joins by acronym reports in modals only and does not fire the tab
    /// signal.
    /// </summary>
    public void JointAlliance(int id)
    {
        var isFirst = Game.Instance.User.NeverBeenInAlliance;
        AppsFlyerManager.TrackJoinAlliance($"{id}");
        Server.Ask(
            this,
            response => m_RequestManager.RequestJoinAlliance(id, response),
            accepted: _ =>
            {
                if (isFirst)
                    ShowFirstMembershipNotice("Alliance");
                else
                    Advise("Alliance", "JoinAllianceSuccess");
                UpdateColorOfAllianceTabWhenJoinAlliance.Fire();
            },
            refused: refusal =>
                UINotification.Instance.Show(Localization.Get("JoinAlliance"), JoinFailure(refusal), "error_icon"),
            loader: true
        );
    }

    public void JoinAlliance(string acronym)
    {
        var isFirst = Game.Instance.User.NeverBeenInAlliance;
        AppsFlyerManager.TrackJoinAlliance(acronym);
        Server.Ask(
            this,
            response => m_RequestManager.RequestJoinAlliance(acronym, response),
            accepted: _ =>
            {
                if (isFirst)
                    ShowFirstMembershipNotice("Alliance");
                else
                    UIGeneralModal.InformTerms("Alliance", "JoinAllianceSuccess");
            },
            refused: refusal => UIGeneralModal.Inform(Localization.Get("JoinAlliance"), JoinFailure(refusal)),
            loader: true
        );
    }

    /// <summary>
    /// The king's case is told apart by the exact wording of the server's errorMessage. Any other
    /// refusal shows its own reason, or LeaveAllianceFailed if it has none. The local state is
    /// cleared only on acceptance.
    /// </summary>
    public void LeaveAlliance() =>
        Server.Ask(
            this,
            m_RequestManager.LeaveAlliance,
            accepted: _ =>
            {
                ForgetAlliance();
                Advise("LeaveAlliance", "LeaveAllianceSuccess");
            },
            refused: refusal =>
                Advise(
                    "LeaveAlliance",
                    refusal.Message.Text("errorMessage") == "King cannot leave alliance"
                        ? "ErrorWonderKingCannotLeaveAlliance"
                        : refusal.ReasonOr("LeaveAllianceFailed")
                ),
            loader: true
        );

    public void KickAllianceUser(int userId) =>
        Server.Ask(
            this,
            response => m_RequestManager.KickAllianceMember(userId, response),
            accepted: _ =>
            {
                UIGeneralModal.InformTerms("Kick", "KickSuccess");
                // Takes the row out of the list directly, without asking for the members again. A
                // refusal leaves the list as it was.
                uiScripts.uiMembersView.RemoveUserFromView(userId);
            },
            refused: refusal => UIGeneralModal.InformTerms("Kick", refusal.ReasonOr("KickFailed")),
            loader: true
        );

    /// <param name="callback">Gets the refusal, or null.</param>
    public void SetAllianceUserRank(int userId, int newRank, Action<Response?> callback) =>
        Server.Ask(
            this,
            response => m_RequestManager.SetAllianceUserRank(userId, newRank, response),
            accepted: _ => callback(null),
            refused: callback,
            loader: true
        );

    public void SetAllianceStatus(string status, Action<bool> callback) =>
        Server.Ask(
            this,
            response => m_RequestManager.SetAllianceStatus(status, response),
            refused: Server.Explain,
            answered: callback,
            loader: true
        );

    public void ShowFirstMembershipNotice(string titleTerm)
    {
        UIGeneralModal.Inform(
            Localization.Get(titleTerm),
            Localization.Get("Notice100Gold").WrapRightToLeft(40),
            Localization.Get("FreeGold")
        );
        // Hides the offer at once, without waiting for OfferFreeGold to look at the user again.
        uiComponents.freeGoldButton.SetActive(false);
    }

    /// <summary>
    /// Tries the refusal's reason as a term, or else its errorMessage. If there is a text for it,
    /// that goes into the JoinAllianceFailed sentence; if not, the general sentence stands alone,
    /// so a raw server message is not shown.
    /// </summary>
    private static string JoinFailure(Response refusal) =>
        Localization.TryGet(refusal.ReasonOr(refusal.Message.Text("errorMessage")), out var text)
            ? Localization.Fact("JoinAllianceFailed", text)
            : Localization.Get("JoinAllianceFailed");

    private static void Advise(string titleTerm, string textTerm) =>
        UINotification.Instance.ShowTerms(titleTerm, textTerm);

    private IEnumerator ILaunchJoinAllianceOrAllianceWindow()
    {
        BlockUI();
        yield return Wait.EndOfFrame;
        // Without a user no window opens, but the interface is still unblocked below. A player who
        // has left an earlier alliance gets the join window without the promotion, which is for
        // those who have never been in one.
        if (Game.Instance is { HasUser: true, User: var user })
        {
            UIWindow.ShowClean(user.IsInAlliance ? uiWindows.allianceProfile : uiWindows.joinAlliance);
            if (!user.IsInAlliance && user.NeverBeenInAlliance)
                UIModal.Instance.HideExistingAndShow(uiModals.joinAlliancePromo);
        }
        UnBlockUI();
    }

    private void ShowAutoInvite(JsonNode? body) =>
        ScreenManager
            .Show<UIModalJoinAlliance>(force: true)
            .Setup(
                body.UInt("leaderAvatarId"),
                body.Text("leaderName"),
                body.Text("allianceAcronym"),
                body.Text("allianceName")
            );

    /// <summary>Also for a player who was kicked, of which the user push is all that he hears.</summary>
    private void OnAllianceLost()
    {
        // One match is enough to close all windows, including those in the history, so that going
        // back cannot lead to a page of the lost alliance.
        if (uiLayers.Windows.Node.Children.Concat(uiLayers.Modals.Node.Children).Any(IsOpenOnAlliance))
            UIWindow.ShowClean(null);
        // Screens are kept apart from windows and modals, so their trail needs its own check.
        if (ScreenManager.Breadcrumbs.Any(screen => screen is AllianceScreen))
            ScreenManager.HideAllNow();
        ForgetAlliance();
        // That push overtakes the queue, where older news of the alliance may still wait.
        Pushes.Add(() =>
        {
            // Asked again when the queue gets here: the player may have joined another alliance by
            // then, whose state must not be wiped.
            if (!Game.Instance.User.IsInAlliance)
                ForgetAlliance();
        });
    }

    /// <summary>
    /// A hidden window counts if it is in the history. It belongs to the alliance if a component's
    /// class has exactly the namespace of Alliance, so a class in a nested or different namespace
    /// goes unnoticed.
    /// </summary>
    private static bool IsOpenOnAlliance(Node window) =>
        (window.Active || UIWindow.History.Contains(window))
        && window.Components.Any(part => part.GetType().Namespace == typeof(Alliance).Namespace);

    /// <summary>
    /// Clears the game state first, so that the refreshes of gifts, donations and events after it
    /// no longer find the alliance. It can run twice for one loss, at once and again from the push
    /// queue, so each step must bear repeating.
    /// </summary>
    private void ForgetAlliance()
    {
        Game.Instance.ForgetAlliance();
        FireUpdateAllianceGiftEvent();
        uiScripts.uiAllianceGiftsNotify.OnUpdateEvent();
        InvokeDonationsRefresh();
        UpdateEventsInterface();
    }

    private void OfferFreeGold() => uiComponents.freeGoldButton.SetActive(Game.Instance.User.NeverBeenInAlliance);

    /// <summary>
    /// A reply without the key counts as taken too, so only an explicit false, such as nameTaken:
    /// false, lets a name through.
    /// </summary>
    private void AskIfTaken(Func<Response, IEnumerator> request, string key, Action<bool> callback) =>
        Server.Ask(
            this,
            request,
            accepted: reply => callback(reply.Bool(key, true)),
            refused: _ => callback(true),
            loader: true
        );
}
