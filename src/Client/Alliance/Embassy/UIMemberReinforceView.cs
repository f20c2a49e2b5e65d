/*
 * Lists the members under a header for each rank, with a button that opens the reinforce modal at
 * the member's castle. AddRows passes the members to GroupByRank, which calls back AddHeader and
 * AddMember; both make their row with AddRow, from different templates.
 */
using static tovo.Alliances.UIMemberStatsItem;

namespace tovo.Alliances;

/// <summary>The members by rank, each with the way to reinforce his castle.</summary>
public sealed class UIMemberReinforceView : MemberList
{
    public void ReinforceMember(AllianceMember member) =>
        GameManager.Instance.uiModals.reinforceStatusModal.ShowReinforceModal(member.GridPosition);

    protected override Node Build() =>
        Theme.Window(
            "ReinforceWindowTitle",
            Theme.Banner("alliance_camp", Theme.Strong("ReinforceBanner"), 240),
            scrollView
        );

    protected override void AddRows(IEnumerable<AllianceMember> members) => GroupByRank(members, AddHeader, AddMember);

    private void AddHeader(uint rank)
    {
        var header = AddRow(Template.Header);
        // A header goes through the same Set as a member's row, so it passes no member and blank
        // values.
        header.Set(null, AllianceRanks.Title(rank), "", 0, "", "", isMemberStatsView: false);
        header.ShowBadge(AllianceRanks.Badge(rank));
        // A header stands for no player, so there is nobody its button could act on.
        header.button!.SetActive(false);
    }

    private void AddMember(AllianceMember member, int position)
    {
        var row = AddRow(Template.Member, member);
        row.Set(
            member,
            member.Name,
            Utils.FormatNumber(member.Value),
            position,
            "",
            member.AllianceStatus,
            isMemberStatsView: true
        );
        // IsInReach is false for a member whose kingdom differs from the player's.
        row.Offer("SendReinforcements", () => ReinforceMember(member), member.IsInReach);
    }
}
