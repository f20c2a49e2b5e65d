/*
 * Finds the alliance screens anew at each access and stores none. Some come straight from Window
 * by type; the members view and invites window are reached through their parent windows, the gifts
 * notice through the footer, and research through the ScreenManager.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIMemberManager uiMemberManager => Window<UIMemberManager>();
    public UIMembersView uiMembersView => uiMemberManager.MemberView;
    public UIManageAllianceInvitesWindow uiAllianceInvites =>
        Window<UIAllianceManagementWindows>().allianceInvitesWindow;
    public UIHelpRequestsView uiHelpRequestView => Window<UIHelpRequestsView>();
    public UIAllianceGifts uiAllianceGifts => Window<UIAllianceGifts>();
    public UIAllianceGiftsNotify uiAllianceGiftsNotify => UIManager.Instance.GameFooter.GiftsNotify;
    public UIAllianceStore uiAllianceStore => Window<UIAllianceStore>();
    public UIAllianceResearch uiAllianceResearch => GameManager.Instance.ScreenManager.GetScreen<UIAllianceResearch>();
}
