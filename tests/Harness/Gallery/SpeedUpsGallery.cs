/*
 * Opens the windows that offer items for speeding up timers, filling resources or buying boosts,
 * and takes a picture of each. Most are called directly through the game's UI scripts, with chosen
 * amounts or items, instead of being reached by taps. Timers first starts a real upgrade, because
 * both speed-up screens need a timer to show.
 */
namespace Zund.Harness;

[WithoutOpener(typeof(UISpeedUpItems))]
internal static class SpeedUpsGallery
{
    private static UIScripts Scripts => GameManager.Instance.uiScripts;

    [Gallery(Saves.Midgame)]
    public static void Timers(Play game)
    {
        var timer = game.StartUpgrade(BuildingsTypes.UNIVERSITY);
        // Set before the screen opens, so that it is in force when the timer is shown.
        Game.Instance.VideoAdsMinTimer = 600;
        UIWindowSpeedup.Open(timer);
        game.Wait(1).Picture("Screen").Tap("Use").Wait(0.5).Picture("Used").Escape().Wait(3);
        // The older window is given no timer when shown, so the static field must be set first.
        UISpeedUpItems.timerPressed = timer;
        UIWindow.Show(GameManager.Instance.uiWindows.speedUpItems);
        game.Picture("Window");
    }

    [Gallery(Saves.Midgame)]
    public static void Amounts(Play game)
    {
        UIResourcesItemsAmount.Open(ResourcesTypes.WOOD, missing: 12_300);
        // Starts from a shortage of 12,300 wood, then types a far larger amount and confirms it
        // with Enter before the result is pictured.
        game.Picture("Wood").Type("Amount", "9000000").Press(Key.Enter).Wait(1).Picture("Bought");
        Scripts.uiResourcesItemsAmountSpecific.ShowItemsAmountLordXp();
        game.Picture("LordXp").Escape();
        Scripts.uiResourcesItemsAmountSpecific.ShowItemsAmountBookmarks();
        game.Picture("Bookmarks").Escape();
        Scripts.uiResourcesItemsAmountSpecific.ShowItemsAmountStamina();
        game.Picture("Stamina").Escape();
        Scripts.uiResourcesItemsAmountSpecific.ShowChangePlayerSideItems();
        game.Picture("Side");
    }

    [Gallery(Saves.Midgame)]
    public static void Needs(Play game)
    {
        // First takes any matching item from the catalogue and throws if there is none.
        Scripts.uiShowItems.ShowSpecialItems(500, Game.Instance.Items.Catalogue.OfType<ItemBookOfWar>().First());
        game.Picture("Books").Tap("GetItem").Picture("Buy").Escape();
        Scripts.uiShowItems.ShowBoostItems("troopAttackBooster");
        game.Picture("Boost");
        Scripts.uiShowItems.ShowVipItems("vipPoints");
        game.Picture("VipPoints").Tap("Use").Picture("Use").Escape();
        Scripts.uiShowItems.ShowVipItems("vipTime");
        game.Picture("VipTime");
        Scripts.uiShowItems.ShowRefreshQuestsItems(
            1,
            Game.Instance.Items.Catalogue.OfType<ItemRefreshQuests>().First()
        );
        game.Picture("Refresh");
    }
}
