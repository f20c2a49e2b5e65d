/*
 * Looks windows up by type on every read and hands them out as plain nodes, so callers need not
 * know the view class. The sign-in overlay keeps its own type and comes from the start scene's
 * manager.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public UIAccountOverlay signInOverlay => StartSceneManager.Instance.AccountOverlay;
    public Node selectPlayerSide => Window<UISelectPlayerSide>();
    public Node userMenuOverlay => Window<UIUserMenu>();
    public Node languageSelector => Window<UILanguageSelector>();
    public Node pushSettings => Window<UIPushSettingsView>();
    public Node inviteFriendsOverlay => Window<UIFacebookInviteFriends>();
    public Node referAFriend => Window<UIReferAFriend>();
    public Node referralsList => Window<UIReferralsList>();
    public Node referralRewards => Window<UIReferralRewardsOverlay>();
}
