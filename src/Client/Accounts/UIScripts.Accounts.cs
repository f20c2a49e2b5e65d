namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIFacebookInviteFriends uiFacebookInviteFriends => Window<UIFacebookInviteFriends>();
    public UIReferAFriend uiReferAFriend => Window<UIReferAFriend>();
    public UIConnectivityMenuButton uiConnectivityButton => WindowGameOverlay.Instance.ConnectivityButton;
}
