/*
 * Shows one member and the actions that the player's rank allows on him. SetUser stores member and
 * alliance, and ShowRights works out from both which buttons can be pressed. While the modal is
 * open, news of members or alliance passes through SetUser again, so the buttons follow changes of
 * rank. The actions hand over to GameManager or to another modal, some after a confirmation. A
 * transfer of leadership goes on after its answer by fetching members and alliance anew.
 */
namespace tovo.Alliances;

/// <summary>What the player can do about another member, as far as his rank allows.</summary>
public sealed partial class UIManageAllianceMemberModal : View
{
    /// <summary>
    /// Static like OnTransferred and UpdateAlliance, so the wait for the alliance does not hang on
    /// the modal staying open.
    /// </summary>
    private static IDisposable? _awaitedAlliance;

    private Label userName = null!;
    private Button goToButton = null!;
    private Button messageButton = null!;
    private Button promoteOrDemoteButton = null!;
    private Button kickButton = null!;
    private Button transferLeadership = null!;
    private Image _portrait = null!;
    private Image _rankBadge = null!;
    private Label _rank = null!;
    private AllianceMember allianceMember = new();
    private Alliance? _alliance;

    private static GameManager Manager => GameManager.Instance;

    /// <summary>
    /// Without a member the last one stays on display, but the alliance is dropped, which disables
    /// all five buttons.
    /// </summary>
    public void SetUser(AllianceMember? am, Alliance? alliance)
    {
        if (am != null)
            Show(am);
        _alliance = am == null ? null : alliance;
        ShowRights();
    }

    public void GoToUser() =>
        Manager.GoToMapCoordinates(
            allianceMember.DisplayX,
            allianceMember.DisplayY,
            KingdomsHandler.GetDisplayKingdomId(allianceMember.RealK)
        );

    public void MessageUser() =>
        Manager.ComposeMessage(new DestinationUser(allianceMember.UserId, allianceMember.Name));

    public void PromoteOrDemoteUser()
    {
        // The member is set first, because the rank modal words its description as it is enabled.
        Manager.uiModals.changeAllianceUserRankModal.Set(allianceMember);
        UIModal.Instance.HideExistingAndShow(Manager.uiModals.changeAllianceUserRankModal);
    }

    public void KickUser()
    {
        // Both answers are logged, but only the confirmed one sends the request.
        UIGeneralModalWithConfirmation.AskTerms("Kick", "KickUserPopUp", Kick, () => Report("Cancel"));

        void Kick()
        {
            Report("OK");
            Manager.KickAllianceUser(allianceMember.UserId);
        }

        static void Report(string answer) =>
            MetricsManagerHandler.Log_ActionCityView(
                "Alliance",
                "Manage Members",
                $"{answer} Confirm Kick User Button"
            );
    }

    /// <summary>
    /// Leadership is passed on as a change of rank, through the same call that
    /// UIAllianceChangeUserRankModal uses for the lower ranks.
    /// </summary>
    public void TransferLeadershipToUser() =>
        UIGeneralModalWithConfirmation.Ask(
            Localization.Get("TransferLeadership"),
            Localization.Get("TransferLeadershipQuestion", ("PLAYER_NAME", allianceMember.Name)),
            () => Manager.SetAllianceUserRank(allianceMember.UserId, AllianceRanks.Leader, OnTransferred)
        );

    /// <summary>Hears one answer: the alliance under its new leader.</summary>
    public static void UpdateAlliance(Alliance? alliance)
    {
        // Ending the subscription in its own handler is what limits it to one answer.
        _awaitedAlliance?.Dispose();
        UIAllianceProfile.selectedAlliance = alliance;
    }

    // The list below asks for the members and the alliance when either changes.
    protected override void OnEnabled()
    {
        KeepUpToDate(ShowRights);
        WhileEnabled(GameManager.UpdateAllianceMembers.Subscribe(Follow));
        WhileEnabled(GameManager.UpdateAlliance.Subscribe(alliance => SetUser(allianceMember, alliance)));
    }

    private static void OnTransferred(Response? refusal)
    {
        if (refusal != null)
        {
            UIGeneralModal.InformTerms(
                "LeadershipTransferFailed",
                refusal.ReasonOr("LeadershipTransferedFailedDescription")
            );
            return;
        }
        UIGeneralModal.InformTerms("LeadershipTransferSuccesful", "LeadershipTransferedSuccesfulDescription");
        Manager.GetAllianceMembers();
        // Subscribed after the transfer has succeeded but before the alliance is asked for, so
        // that the answer finds its listener.
        _awaitedAlliance = GameManager.UpdateAlliance.Subscribe(UpdateAlliance);
        Manager.GetAlliance();
    }

    /// <summary>Closes once he has left.</summary>
    private void Follow(List<AllianceMember> members)
    {
        // A member still listed is shown afresh with the alliance already known. An empty list
        // does not count as his having left, so the modal closes only if others are listed without
        // him.
        if (members.Find(member => member.UserId == allianceMember.UserId) is { } latest)
            SetUser(latest, _alliance);
        else if (members.Count > 0)
            UIModal.Instance.Hide(Node);
    }

    private void ShowRights()
    {
        // With no alliance known the player counts as rank 0, which is below Knight and so fails
        // the tests of rank.
        var own = _alliance == null ? 0 : AllianceRanks.Own;
        // Leading goes by the alliance's LeaderId, not by rank. With no alliance, null equals no
        // ID and this is false.
        var leads = _alliance?.LeaderId == Game.Instance.User.Id;
        messageButton.Interactable = _alliance != null;
        goToButton.Interactable = own >= AllianceRanks.Knight;
        // The member has to rank strictly lower: with rank 4 the player may change a 3, but not
        // another 4.
        promoteOrDemoteButton.Interactable = own >= AllianceRanks.Knight && allianceMember.Rank < own;
        // The leader may kick whatever the member's rank, an officer just those below him, and a
        // Knight nobody.
        kickButton.Interactable = leads || (own == AllianceRanks.Officer && allianceMember.Rank < own);
        transferLeadership.Interactable = leads;
    }

    private void Show(AllianceMember member)
    {
        // The handlers read this field when pressed, so they act on the member shown last.
        allianceMember = member;
        userName.Text = member.Name;
        _portrait.SpriteName = User.GetAvatarSpriteNameFromID((uint)member.AvatarId, withPrefix: true);
        _rankBadge.SpriteName = AllianceRanks.Badge(member.Rank);
        _rank.Text = AllianceRanks.Title(member.Rank);
    }
}
