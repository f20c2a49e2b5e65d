/*
 * Visits the city's own screens: items and resources, the build menu, boosts, training, research,
 * the buildings' details and the general popups. Where a button leads to a screen the trip taps
 * it, and elsewhere a direct call opens the screen, often with sample content. The trips for
 * single buildings are not written out but made from WithDetails by Building. The windows for
 * speed-ups and gifts get made-up timers and items, so they need nothing under way in the game.
 */
using static tovo.City.BuildingsTypes;

namespace Zund.Bench;

internal sealed class CityTour : Tour
{
    /// <summary>
    /// Each type listed here becomes a trip of its own with two stops, so a new entry is enough to
    /// have another building visited.
    /// </summary>
    private static readonly int[] WithDetails =
    [
        CASTLE,
        WALLS,
        STOREHOUSE,
        FARM,
        BARRACKS,
        UNIVERSITY,
        HOSPITAL,
        WATCHTOWER,
        MARKETPLACE,
        EMBASSY,
        HALL_OF_WAR,
    ];

    /// <summary>
    /// Stops hold lambdas or method groups, so helpers such as AnyItem and TimerToSpeedUp are read
    /// when a stop opens and not when the list is built. The spread puts the buildings' trips
    /// between the research and the speed-ups.
    /// </summary>
    protected override Stop[][] Own =>
        [
            [
                Tap("Items"),
                Tap("ItemsTabSpeedUps"),
                Tap("ItemsTabBoosters"),
                Tap("ItemsTabCommanders"),
                Tap("ItemsTabOther"),
                Tap("Resources"),
                Tap("GetResources"),
            ],
            [new("ItemInformation", () => Manager.ScreenManager.Show<UIModalItemInformation>().ShowItemInfo(AnyItem))],
            [Tap("HudBuild"), Tap("Military"), Tap("Decoration")],
            [Tap("MoreButton")],
            [Tap("BoostersMenuTitle"), Tap("BonusOverview")],
            [new("BoostItems", () => Scripts.uiShowItems.ShowBoostItems("troopAttackBooster"))],
            [new("ResourceAmounts", () => UIResourcesItemsAmount.Open(ResourcesTypes.WOOD))],
            [new("Stamina", () => Scripts.uiResourcesItemsAmountSpecific.ShowItemsAmountStamina())],
            [new("ItemsWindow", () => UIWindow.Show(Manager.uiWindows.items))],
            [new("BuildersHut", BuildingScreens.OpenBuildersHut)],
            [new("Upgrade", () => UIWindowUpgradeBuilding.Open(BuildingFactory.make(FARM, -1)))],
            [new("Training", BuildingScreens.OpenTraining), Tap("CavalryTroops"), Tap("Stats")],
            [new("Hospital", BuildingScreens.OpenHospital)],
            [new("Tavern", BuildingScreens.OpenTavern), new("TavernGifts", ShowGifts<UIWindowTavernGifts>)],
            [new("Gifts", ShowGifts<UIWindowGenericGifts>)],
            [new("Knights", () => UIModal.Instance.Show(Manager.uiModals.knightsSelection))],
            [new("CastleSkins", BuildingScreens.OpenCastleSkins), Tap("CastleTabEconomics")],
            [
                new("ResearchTrees", () => Scripts.uiResearchTrees.SetResearchCategory(ResearchTypes.Category.Economy)),
                Tap("Combat"),
                Tap("Supplies"),
                Tap("Military"),
                new("Research", () => UIWindowUpgradeBuilding.Open(ResearchTypes.Type.Combat_MarchSlot)),
            ],
            .. WithDetails.Select(Building),
            [new("SpeedUps", () => UIWindowSpeedup.Open(Game.Instance.TrainTimer = TimerToSpeedUp))],
            [new("Text", () => Manager.ScreenManager.Show<UIModalTextDisplay>().SetText("Runes lend their strength."))],
            [new("Popup", () => UIWindowGeneralPopup.ShowGeneral(null, null, "Silver key", "Open the chest?"))],
            [new("Notice", () => Manager.ShowGeneralModal("The gates are shut", "Peace Shield", "No army can leave."))],
            [new("Quit", () => Input.PressKey(Key.Escape))],
        ];

    /// <summary>
    /// Item 801 has to be among the game's items, as the exclamation mark only quiets the compiler
    /// and checks nothing.
    /// </summary>
    private static Item AnyItem => Game.Instance.Items.GetItem(801)!;

    /// <summary>
    /// Builds a new timer on each read. The SpeedUps stop assigns it to the game's TrainTimer and
    /// passes the assignment's value on, so that the game and the window share one object.
    /// </summary>
    private static TrainTroopsTimer TimerToSpeedUp =>
        new(JsonNode.Parse("""{"time_left":2400,"real_time":3600,"type":1,"tier":1,"amount":120}"""));

    /// <summary>
    /// The cast to BuildingsNaming puts a name into the stop's title, or the bare number where the
    /// enum has no member for it. The two stops thus stay apart in the figures, as Details and
    /// Information of the same building.
    /// </summary>
    private static Stop[] Building(int type) =>
        [
            new($"Details.{(BuildingsNaming)type}", () => UIMoreMenu.OpenBuildingDetails(type)),
            new($"Information.{(BuildingsNaming)type}", () => BuildingScreens.OpenInformation(type)),
        ];

    /// <summary>
    /// T alone decides which window appears, so the tavern's gifts and the general ones share the
    /// same three items, two of each.
    /// </summary>
    private static void ShowGifts<T>()
        where T : UIWindowGifts =>
        UIWindowGifts.Show<T>(((string[])["13", "104", "661"]).Select(id => new ItemModel { Id = id, Amount = 2 }));
}
