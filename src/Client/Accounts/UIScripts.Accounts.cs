namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIFacebookInviteFriends uiFacebookInviteFriends => Window<UIFacebookInviteFriends>();
    public UISelectPlayerSide uiSelectPlayerSide => Window<UISelectPlayerSide>();
    public UIUserMenu uiUserMenu => Window<UIUserMenu>();
    public UIReferAFriend uiReferAFriend => Window<UIReferAFriend>();
    public UIConnectivityMenuButton uiConnectivityButton => WindowGameOverlay.Instance.ConnectivityButton;
}
