namespace tovo.Core;

// Ways into and out of an alliance. The player's new alliance, rank and tag arrive with the user push.
public partial class GameManager
{
    public static Signal UpdateColorOfAllianceTabWhenJoinAlliance { get; } = new();

    public void LaunchJoinAllianceOrAllianceWindow() => StartRoutine(ILaunchJoinAllianceOrAllianceWindow());

    /// <param name="callback">Hears whether it is taken. An unanswered question counts as taken.</param>
    public void CheckAllianceName(string name, Action<bool> callback) =>
        SendBlocking(
            response => m_RequestManager.CheckAllianceName(name, response),
            response => callback(IsTaken(response, "nameTaken"))
        );

    public void CheckAllianceAcronym(string acronym, Action<bool> callback) =>
        SendBlocking(
            response => m_RequestManager.CheckAllianceAcronym(acronym, response),
            response => callback(IsTaken(response, "acronymTaken"))
        );

    /// <param name="callback">Gets the refusal, or null, and whether this was the player's first membership.</param>
    public void CreateAlliance(string allianceName, string allianceAcronym, Action<JsonNode?, bool> callback)
    {
        var isFirst = Game.Instance.User.NeverBeenInAlliance;
        SendBlocking(
            response => m_RequestManager.CreateAlliance(allianceName, allianceAcronym, response),
            response => callback(response.Succeeded ? null : response.Message, isFirst)
        );
    }

    public void JointAlliance(int id)
    {
        var isFirst = Game.Instance.User.NeverBeenInAlliance;
        AppsFlyerManager.TrackJoinAlliance($"{id}");
        SendBlocking(response => m_RequestManager.RequestJoinAlliance(id, response), Report);

        void Report(Response response)
        {
            if (!response.Succeeded)
            {
                UINotification.Instance.ShowFailure("JoinAllianceFailed", "JoinAlliance");
                return;
            }
            if (isFirst)
                ShowFirstMembershipNotice("JoinAlliance");
            else
                Advise("JoinAlliance", "JoinAllianceSuccess");
            UpdateColorOfAllianceTabWhenJoinAlliance.Fire();
        }
    }

    public void JoinAlliance(string acronym)
    {
        var isFirst = Game.Instance.User.NeverBeenInAlliance;
        AppsFlyerManager.TrackJoinAlliance(acronym);
        SendBlocking(response => m_RequestManager.RequestJoinAlliance(acronym, response), Report);

        void Report(Response response)
        {
            if (!response.Succeeded)
                UIGeneralModal.Inform(
                    Localization.Get("JoinAlliance"),
                    JoinFailure(response.Message.Text("errorMessage"))
                );
            else if (isFirst)
                ShowFirstMembershipNotice("JoinAlliance");
            else
                UIGeneralModal.InformTerms("JoinAlliance", "JoinAllianceSuccess");
        }
    }

    public void LeaveAlliance() =>
        SendBlocking(
            m_RequestManager.LeaveAlliance,
            response =>
            {
                if (response.Succeeded)
                    ForgetAlliance();
                Advise(
                    "LeaveAlliance",
                    response.Succeeded ? "LeaveAllianceSuccess"
                        : response.Message.Text("errorMessage") == "King cannot leave alliance"
                            ? "ErrorWonderKingCannotLeaveAlliance"
                        : "LeaveAllianceFailed"
                );
            }
        );

    public void KickAllianceUser(int userId) =>
        SendBlocking(
            response => m_RequestManager.KickAllianceMember(userId, response),
            response =>
            {
                UIGeneralModal.InformTerms("Kick", response.Succeeded ? "KickSuccess" : "KickFailed");
                if (response.Succeeded)
                    uiScripts.uiMembersView.RemoveUserFromView(userId);
            }
        );

    public void SetAllianceUserRank(int userId, int newRank, Action<bool> callback) =>
        SendBlocking(
            response => m_RequestManager.SetAllianceUserRank(userId, newRank, response),
            response => callback(response.Succeeded)
        );

    public void SetAllianceStatus(string status, Action<bool> callback) =>
        SendBlocking(
            response => m_RequestManager.SetAllianceStatus(status, response),
            response => callback(response.Succeeded)
        );

    public void ShowFirstMembershipNotice(string titleTerm)
    {
        UIGeneralModal.Inform(
            Localization.Get(titleTerm),
            Localization.Get("Notice100Gold").WrapRightToLeft(40),
            Localization.Get("FreeGold")
        );
        uiComponents.freeGoldButton.SetActive(false);
    }

    private static bool IsTaken(Response response, string key) =>
        !response.Succeeded || (response.Message.GetValue(key)?.AsBool() ?? true);

    private static string JoinFailure(string reason) =>
        Localization.TryGet(reason, out var text)
            ? Localization.Fact("JoinAllianceFailed", text)
            : Localization.Get("JoinAllianceFailed");

    private static void Advise(string titleTerm, string textTerm) =>
        UINotification.Instance.ShowTerms(titleTerm, textTerm);

    private IEnumerator ILaunchJoinAllianceOrAllianceWindow()
    {
        BlockUI();
        yield return Wait.EndOfFrame;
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
        UIWindow.ShowClean(null);
        if (ScreenManager.Breadcrumbs.Any(screen => screen is AllianceScreen))
            ScreenManager.HideAllNow();
        ForgetAlliance();
        // That push overtakes the queue, where older news of the alliance may still wait.
        Pushes.Add(() =>
        {
            if (!Game.Instance.User.IsInAlliance)
                ForgetAlliance();
        });
    }

    private void ForgetAlliance()
    {
        Game.Instance.ForgetAlliance();
        FireUpdateAllianceGiftEvent();
        uiScripts.uiAllianceGiftsNotify.OnUpdateEvent();
        InvokeDonationsRefresh();
        UpdateEventsInterface();
    }

    private void OfferFreeGold() => uiComponents.freeGoldButton.SetActive(Game.Instance.User.NeverBeenInAlliance);

    private void SendBlocking(Func<Response, IEnumerator> request, Action<Response> handle)
    {
        BlockUI();
        StartRoutine(IExchange(request, handle, always: UnBlockUI));
    }

    // A reply that a new log-in has cut off concerns screens that are gone.
    private static IEnumerator IExchange(
        Func<Response, IEnumerator> request,
        Action<Response> handle,
        Action? always = null
    )
    {
        var response = new Response();
        yield return request(response);
        always?.Invoke();
        if (Game.Instance.HasUser)
            handle(response);
    }
}
