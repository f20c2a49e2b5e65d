/*
 * Shows the members in groups by rank, with a header over each group that opens the description of
 * that rank's privileges. GroupByRank calls AddHeader and AddMember to make the rows. While the
 * view is enabled, a change in the alliance requests it again, and the answer renews the selected
 * alliance that ManageUser hands to its modal.
 */
using static tovo.Alliances.UIMemberStatsItem;

namespace tovo.Alliances;

/// <summary>The members by rank, each with the way to manage him.</summary>
public sealed class UIMembersView : MemberList
{
    private static GameManager Manager => GameManager.Instance;

    /// <summary>
    /// 0 and 1 both read as today, with bold starting after the colon; from 2 on the number of days
    /// is put in.
    /// </summary>
    public static string FormatLastSeen(int days) =>
        days < 2
            ? Localization.Get("LastSeeonOnlineToday").Replace(":", ":[b]")
            : Localization.Get("LastSeenOnline", ("DAYS", $"[b]{days}[/b]"));

    public void ShowRankDescription(uint rank)
    {
        // The page gets its rank before the routine starts, so it is filled by the time it shows.
        Manager.uiWindows.allianceRankPrivileges.Require<UIAllianceRankDescription>().Set(rank);
        StartRoutine(IShowRankDescription());
    }

    protected override Node Build() => Theme.Window("Members", Theme.Banner("alliance_hall", height: 330), scrollView);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Whoever leads it has further rights over the members.
        WhileEnabled(GameManager.AllianceChanged.Subscribe(() => Manager.GetAlliance(loader: false)));
        // An accepted answer may carry no alliance and fires null. The last known one is then
        // kept, so that managing a member still has one to work with.
        WhileEnabled(
            GameManager.UpdateAlliance.Subscribe(alliance =>
                UIAllianceProfile.selectedAlliance = alliance ?? UIAllianceProfile.selectedAlliance
            )
        );
    }

    protected override void AddRows(IEnumerable<AllianceMember> members) => GroupByRank(members, AddHeader, AddMember);

    // The list becomes a step of its own, so that the window around it stays while the privileges show.
    private static IEnumerator IShowRankDescription()
    {
        UIWindow.Show(Manager.uiScripts.uiMemberManager.selectedView, hideLauncherWindow: false);
        yield return Wait.EndOfFrame;
        UIWindow.Show(Manager.uiWindows.allianceRankPrivileges);
    }

    private void AddHeader(uint rank)
    {
        var header = AddRow(Template.Header);
        header.Set(null, AllianceRanks.Title(rank), "", (int)rank, "", "", isMemberStatsView: true);
        header.ShowBadge(AllianceRanks.Badge(rank));
        header.button!.Clicked.Set(() => ShowRankDescription(rank));
    }

    private void AddMember(AllianceMember member, int position)
    {
        // Decides both the template and the text, which must agree: the Member template has no
        // label for the last visit.
        var seesActivity = AllianceRanks.Own >= AllianceRanks.Officer;
        var row = AddRow(seesActivity ? Template.LastSeen : Template.Member, member);
        row.Set(
            member,
            member.Name,
            Utils.FormatNumber(member.Value),
            position,
            seesActivity ? FormatLastSeen(member.LastSeen) : "",
            member.AllianceStatus,
            isMemberStatsView: true
        );
        // Comes after Set, because Offer looks at the stored member to tell whether this is the
        // player's own row, which is marked and gets no button.
        row.Offer("Manage", row.ManageUser);
    }
}
