/*
 * Looks up two windows by type through Window each time they are read.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIScripts
{
    public UIFacebookInviteFriends uiFacebookInviteFriends => Window<UIFacebookInviteFriends>();
    public UIReferAFriend uiReferAFriend => Window<UIReferAFriend>();
}
