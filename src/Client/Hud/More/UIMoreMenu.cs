/*
 * Carries out what the more menu's entries do, and decides at each enabling which of them show.
 * Entries either open a page inside the shared UIMoreWindows frame, show a screen and close the
 * menu, or leave for an address outside. The static building methods also serve callers outside
 * the menu, such as the queue's hints; they all go through FindBuilding, which deals with a
 * missing building itself.
 */
namespace tovo.UI;

/// <summary>The footer's last menu: shortcuts to buildings and shops, the settings, and links out of the game.</summary>
public sealed partial class UIMoreMenu : View
{
    public static string zundWebsiteUrl => Settings.WebsiteUrl.ActiveStoreText;
    public static string zundForumUrl => Settings.ForumUrl.ActiveStoreText;
    public static string playStoreUrl => Settings.DeveloperPageUrl.ActiveStoreText;

    private static ZundEnvironment Settings => ZundEnvironment.Instance;
    private static GameManager Manager => GameManager.Instance;
    /// <summary>
    /// The pages live in the frame's listing, and reading one of these properties builds the page
    /// if it is not there yet.
    /// </summary>
    private static MoreWindows Pages => Manager.uiScripts.uiMoreWindows.windows;

    /// <summary>
    /// Shows the shop without clearing the open windows first; the menu's own entry goes through
    /// ShowItemsStore, which does.
    /// </summary>
    public static void OpenItemsStoreExternal() => Manager.ScreenManager.Show<UIWindowGoldShop>();

    /// <summary>Opens the screen of the player's building of that type, and closes the menu.</summary>
    public static void OpenBuildingMenu(int buildingType)
    {
        // Left first, so that going back from the building's window leads to the city and not to the menu.
        if (Manager.uiLayers.Windows.Existing<UIMoreMenu>() is { } menu)
            UIWindow.Hide(menu);
        // Nothing more to do here, as FindBuilding has already told the player and begun the
        // guidance. The menu is closed by then in either case.
        if (FindBuilding(buildingType) is not { } tile)
            return;
        // The hospital and the barracks have screens of their own, which are not given a tile; any
        // other type opens the details of the tile found.
        if (buildingType == BuildingsTypes.HOSPITAL)
            Manager.ScreenManager.Show<UIWindowHospital>();
        else if (buildingType == BuildingsTypes.BARRACKS)
            Manager.ScreenManager.Show<UIWindowTraining>();
        else
            BuildingScreens.OpenDetails(tile);
    }

    /// <summary>Opens the details of the player's first building of that type, or leads to building one.</summary>
    public static void OpenBuildingDetails(int buildingType)
    {
        if (FindBuilding(buildingType) is { } tile)
            BuildingScreens.OpenDetails(tile);
    }

    public void OpenBuildingView(int buildingType, bool forceClean)
    {
        // With forceClean the other windows are cleared before the building's screen opens,
        // whether or not the menu was among them.
        if (forceClean)
            UIWindow.ShowClean(null);
        OpenBuildingMenu(buildingType);
    }

    /// <summary>
    /// The page must be a child of the frame's listing, as those from Pages are; any other node
    /// would not be turned off when the next page opens.
    /// </summary>
    public void OpenWindow(Node subwindow)
    {
        var frame = Manager.uiScripts.uiMoreWindows;
        foreach (var page in frame.Listing.Children)
            page.SetActive(false);
        // Has to follow the loop, which turns this page off along with the rest.
        subwindow.SetActive(true);
        UIWindow.Show(frame);
    }

    public void OpenSupportWindow() => ShowInstead<UIWindowSupport>();

    public void OpenLeaderboardsWindow() => ShowInstead<UIModalPickLeaderboardType>();

    public void OpenUrl(string url) => Utils.OpenUrl(url);

    public void OpenPrivacyPolicy() => OpenUrl(Constants.PRIVACY_POLICY_URL);

    public void OpenTermsOfuse() => OpenUrl(Constants.TERMS_OF_USE_URL);

    public void OpenItemsStore() => Manager.StartRoutine(ShowItemsStore());

    public void OpenStore() => UIStorePanel.Open();

    /// <summary>
    /// Runs at each enabling, so that changes in log-in, heroes or coupons since the last time are
    /// taken up.
    /// </summary>
    protected override void OnEnabled()
    {
        var isIntrusive = Game.Instance.RateAppBehaviour == Game.RateMyAppBehaviour.Intrusive;
        rateMyAppIcon.SpriteName = isIntrusive ? "more_rate_my_app" : "more_rate_my_app_nostars";
        _marchPresets.SetActive(!Game.Instance.MultipleHeroesEnabled);
        _coupons.SetActive(!Game.Instance.AreCouponsHidden);
        rateMyAppButton.SetActive(GameManager.shouldShowRateMyApp);
        gameCenterLeaderboardsButton.SetActive(Manager.isSocialAuthenticated);
        gameCenterAchievementsButton.SetActive(Manager.isSocialAuthenticated);
        foreach (var entry in _settingsEntries)
            entry.SetActive(!Game.Instance.MultipleHeroesEnabled);
    }

    protected override void OnStarted() => contentGrid.Opacity(0).Fade(1, 0.3f);

    /// <summary>The tile of the first building of that type. Without one, the player is told so and led to building it.</summary>
    private static int? FindBuilding(int type)
    {
        // Null means the player has no such building. It is passed on to the callers, which must
        // then open nothing.
        var tile = GameManager.GetBuildingTileId(type);
        if (tile == null)
        {
            // A building is made here only to read its name for the message.
            var advice = Localization.Get("NoBuldingDescription", ("BUILDING", BuildingFactory.make(type, -1).Name));
            UINotification.Instance.Show(Localization.Get("NoBuldingTitle"), advice, "advisor_circle");
            Manager.GuideFirstBuilding(type);
        }
        return tile;
    }

    private static IEnumerator ShowItemsStore()
    {
        UIWindow.ShowClean(null);
        // The shop opens only at the end of the frame in which the windows were cleared, which is
        // why this is a routine and not a plain method.
        yield return Wait.EndOfFrame;
        OpenItemsStoreExternal();
    }

    private static void OpenRating()
    {
        UIWindow.ShowClean(null);
        // The player asks for the rating himself here, but the call still needs a trigger, so it
        // passes the castle's with the castle's current level.
        Manager.RateMyAppNativePopUp(
            GameManager.RateMyAppTrigger.CastleLevel,
            Game.Instance.GetBuildingLevel(BuildingsTypes.CASTLE)
        );
    }

    /// <summary>
    /// Shows the new screen first and then hides both the page frame and the menu, so neither is
    /// left open under it.
    /// </summary>
    private void ShowInstead<T>()
        where T : BaseScreen
    {
        Manager.ScreenManager.Show<T>();
        UIWindow.CheckAndHideWindow(Manager.uiWindows.moreWindows);
        UIWindow.CheckAndHideWindow(Node);
    }

    private void OpenMarchPresets()
    {
        // The menu is closed before the presets open.
        UIWindow.Hide(Node);
        UIBarracksWindow.OpenMarchPresets();
    }
}
