/*
 * Builds the more menu's window: a scrolling column of three titled sections, each a grid of cards
 * made by Entry. Entries that depend on the state of the game are kept in fields, and OnEnabled
 * shows or hides them whenever the menu is enabled. Entries that depend on an address are decided
 * once, while the window is built.
 */
namespace tovo.UI;

public sealed partial class UIMoreMenu
{
    /// <summary>
    /// Kept so that OnStarted can fade in all the sections together.
    /// </summary>
    private Node contentGrid = null!;
    private Node gameCenterLeaderboardsButton = null!;
    private Node gameCenterAchievementsButton = null!;
    private Node _marchPresets = null!;
    private Node _coupons = null!;
    private Node rateMyAppButton = null!;
    /// <summary>
    /// Apart from its button, because OnEnabled changes the picture as well as whether the entry
    /// shows.
    /// </summary>
    private Image rateMyAppIcon = null!;
    /// <summary>
    /// The settings that OnEnabled hides as a group while multiple heroes are enabled. It starts
    /// empty rather than null, so looping over it needs no check.
    /// </summary>
    private Node[] _settingsEntries = [];

    protected override Node Build() =>
        Theme.Window(
            "MoreButton",
            Ui.Scroll(
                contentGrid = Ui.Column(
                    Theme.SmallGap,
                    Theme.Section("MoreMenuRealm"),
                    RealmEntries(),
                    Theme.Section("MoreMenuSettings"),
                    SettingsEntries(),
                    Theme.Section("MoreMenuHelp"),
                    HelpEntries()
                )
            )
        );

    /// <summary>
    /// Three of these entries are stored while the arguments are evaluated: the march presets,
    /// which are hidden while multiple heroes are enabled, and the two game centre buttons, which
    /// show only when the social log-in has succeeded.
    /// </summary>
    private Node RealmEntries() =>
        Entries(
            Entry("train_icon", "MoreMenuBarracks", () => OpenBuildingMenu(BuildingsTypes.BARRACKS)),
            Entry("heal_icon", "MoreMenuHospital", () => OpenBuildingMenu(BuildingsTypes.HOSPITAL)),
            Entry("research_icon", "MoreMenuUniversity", () => OpenBuildingMenu(BuildingsTypes.UNIVERSITY)),
            _marchPresets = Entry("emblem_army", "BarracksMarchPresets", OpenMarchPresets),
            Entry("more_items_store", "MoreMenuGoldShop", OpenItemsStore),
            Entry("hud_store", "Store", OpenStore),
            Entry("icon_trophy", "MoreMenuLeaderboards", OpenLeaderboardsWindow),
            gameCenterLeaderboardsButton = Entry(
                "more_games_leaderboards",
                "GoogleLeaderboards",
                Manager.ShowLeaderboardUI
            ),
            gameCenterAchievementsButton = Entry(
                "more_games_achievements",
                "GoogleAchievements",
                Manager.ShowAchievementsUI
            ),
            Entry("more_invite", "InviteFriends", () => UIWindow.Show(Manager.uiWindows.inviteFriendsOverlay)),
            Entry("more_referrals", "ReferAFriend", () => UIWindow.Show(Manager.uiWindows.referAFriend))
        );

    private Node SettingsEntries()
    {
        // Only entries that should vanish with multiple heroes belong in this array. Blocked users
        // and coupons are added to the grid below instead: the first always stays, and the second
        // has its own condition in OnEnabled.
        _settingsEntries =
        [
            Entry("icon_player", "MoreMenuAccount", () => OpenWindow(Pages.myAccount)),
            Entry("more_connectivity", "MoreMenuConnectivity", () => OpenWindow(Pages.connectivity)),
            Entry("icon_settings", "MoreMenuOptions", () => OpenWindow(Pages.options)),
            Entry("more_notifications", "MoreMenuNotifications", () => UIWindow.Show(Manager.uiWindows.pushSettings)),
        ];
        // The spread puts the four grouped entries first in the same grid, so hiding them leaves
        // the other two in place under the section's title.
        return Entries([
            .. _settingsEntries,
            Entry("more_blocked_users", "MoreMenuBlockedUsers", () => OpenWindow(Pages.blockedUsers)),
            Entry("more_coupons", "MoreMenuCoupons", () => UIWindow.Show(Manager.uiWindows.coupons)).Out(out _coupons),
        ]);
    }

    /// <summary>
    /// The rating icon is created without a sprite, since OnEnabled picks one before it matters.
    /// The privacy and terms entries follow the same rule as Link, but open their pages through
    /// their own methods.
    /// </summary>
    private Node HelpEntries() =>
        Entries(
            Entry("icon_question", "MoreMenuSupport", OpenSupportWindow),
            Entry("icon_info", "MoreMenuAbout", () => OpenWindow(Pages.about)),
            rateMyAppButton = Entry(rateMyAppIcon = Theme.Icon(), "MoreMenuRate", OpenRating),
            Link("more_website", "MoreMenuWebsite", zundWebsiteUrl),
            Link("icon_chat", "MoreMenuForum", zundForumUrl),
            Link("google_play_services_button", "MoreMenuGames", playStoreUrl),
            Entry("icon_lock", "MoreMenuPrivacy", OpenPrivacyPolicy).Hidden(Constants.PRIVACY_POLICY_URL == ""),
            Entry("icon_scroll", "MoreMenuTerms", OpenTermsOfuse).Hidden(Constants.TERMS_OF_USE_URL == "")
        );

    /// <summary>A link shows only in a build that has its address.</summary>
    private Node Link(string icon, string term, string url) => Entry(icon, term, () => OpenUrl(url)).Hidden(url == "");

    /// <summary>
    /// The bottom margin parts a section's cards from the next section's title.
    /// </summary>
    private static Node Entries(params Node[] entries) => Ui.Grid(3, Theme.SmallGap, entries).Margin(bottom: 8);

    /// <summary>
    /// For entries whose picture never changes; a caller that needs to keep the icon uses the Image
    /// overload.
    /// </summary>
    private static Node Entry(string icon, string term, Action onClick) => Entry(Theme.Icon(icon), term, onClick);

    /// <summary>
    /// The glow of 180 is larger than the icon of 128 and comes first in the stack, so it shows
    /// around the icon's edges. The term serves both as the card's text and as its node's name.
    /// </summary>
    private static Node Entry(Image icon, string term, Action onClick) =>
        Theme
            .Card(
                Ui.Stack(Theme.Icon("fx_glow", 180).Opacity(0.6f).Anchor(Align.Center), icon.Size(128)),
                Theme.Strong(term).FontSize(32).Centered().Height(52)
            )
            .OnClick(onClick)
            .Named(term);
}
