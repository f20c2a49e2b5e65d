/*
 * Fills the list with one header for power, then with a numbered row for each member in the order
 * given.
 */
using static tovo.Alliances.UIMemberStatsItem;

namespace tovo.Alliances;

/// <summary>The members by power.</summary>
public sealed class UIMembersStats : MemberList
{
    protected override bool IsRanking => true;

    protected override Node Build() =>
        Theme.Window("MembersStats", Theme.Banner("alliance_camp", height: 240), scrollView);

    protected override void AddRows(IEnumerable<AllianceMember> members)
    {
        var header = AddRow(Template.Header);
        header.Set(null, Localization.Get("Power"), "", 0, "", "", isMemberStatsView: true);
        header.ShowBadge("icon_power");
        header.button!.SetActive(false);
        foreach (var (index, member) in members.Index())
        {
            var row = AddRow(Template.Standing, member);
            // The place comes from the position in the sequence, with nothing sorted here: index 0
            // shows as 1.
            row.Set(
                member,
                member.Name,
                Utils.FormatNumber(member.Value),
                index + 1,
                "",
                member.AllianceStatus,
                isMemberStatsView: true
            );
            // Other lists mark the player's row through Offer, which also sets up a button. A
            // ranking has none, so the mark is set directly.
            row.backgroundSprite?.SetActive(member.IsHighlighted);
        }
    }
}
