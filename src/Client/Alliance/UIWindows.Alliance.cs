/*
 * Hands out the alliance windows as bare nodes, found by type at each access. The rank privileges
 * are reached through the UIMemberManager that the members window's node must carry.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node allianceProfile => Window<UIAllianceProfile>();
    public Node joinAlliance => Window<UIJoinAllianceWindow>();
    public Node allianceMembersViews => Window<UIMemberManager>();
    public Node allianceRankPrivileges =>
        allianceMembersViews.Require<UIMemberManager>().AllianceRankPrivilegesDescription;
    public Node manageAlliance => Window<UIManageAllianceWindow>();
    public Node allianceManagementWindows => Window<UIAllianceManagementWindows>();
    public Node helpRequests => Window<UIHelpRequestsView>();
}
