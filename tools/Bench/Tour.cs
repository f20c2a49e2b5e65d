using System.Reflection;
using static tovo.City.BuildingsTypes;

namespace Zund.Bench;

internal sealed record Stop(string Name, Action Open);

/// <summary>Every screen that a player can open. A trip starts in the city, and each of its stops leads to the next.</summary>
internal static class Tour
{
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

    public static readonly Stop[][] Trips =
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
        [new("Notice", () => Manager.ShowGeneralModal("The gates are shut", "Peace shield", "No army can leave."))],
        [new("Quit", () => Input.PressKey(Key.Escape))],
    ];

    private static readonly HashSet<string> Seen = [];

    private static GameManager Manager => GameManager.Instance;
    private static UIScripts Scripts => Manager.uiScripts;
    private static Item AnyItem => Game.Instance.Items.GetItem(801)!;

    private static TrainTroopsTimer TimerToSpeedUp =>
        new(JsonNode.Parse("""{"time_left":2400,"real_time":3600,"type":1,"tier":1,"amount":120}"""));

    public static void ReturnToCity()
    {
        Seen.UnionWith(Manager.ScreenManager.Node.Children.Select(screen => screen.Name));
        Input.MovePointer(new Vector2(-1));
        Manager.ScreenManager.HideAll();
        UIWindow.ShowClean(null);
        UIModal.Instance.HideAll();
        if (UIManager.Instance.BuildMenu is { Node.ActiveInHierarchy: true } menu)
            menu.Close();
    }

    /// <summary>The named screens that no trip has shown.</summary>
    public static IEnumerable<string> Unvisited() =>
        typeof(BaseScreen)
            .Assembly.GetTypes()
            .Select(type => type.GetCustomAttribute<NamedScreenAttribute>()?.Name)
            .OfType<string>()
            .Where(name => !Seen.Any(seen => seen.StartsWith(name)));

    private static Stop[] Building(int type) =>
        [
            new($"Details.{(BuildingsNaming)type}", () => UIMoreMenu.OpenBuildingDetails(type)),
            new($"Information.{(BuildingsNaming)type}", () => BuildingScreens.OpenInformation(type)),
        ];

    private static void ShowGifts<T>()
        where T : UIWindowGifts =>
        UIWindowGifts.Show<T>(((string[])["13", "104", "661"]).Select(id => new ItemModel { Id = id, Amount = 2 }));

    /// <param name="target">A node's name, or a label's term or text.</param>
    private static Stop Tap(string target) =>
        new(
            target,
            () =>
            {
                var node = Stage.Root.Subtree().FirstOrDefault(node => IsCalled(node, target) && IsInReach(node));
                Input.MovePointer(node?.Widget.ScreenRect.Center ?? throw new($"\"{target}\" cannot be tapped"));
                Input.PressPointer();
                Input.ReleasePointer();
            }
        );

    private static bool IsCalled(Node node, string target) =>
        node.Name == target || (node.Get<Label>() is { } label && (label.Term == target || label.Text == target));

    private static bool IsInReach(Node node) =>
        HitTest.Receiver(HitTest.At(node.Widget.ScreenRect.Center)) is { } control
        && control.Get<Control>() is Button { ShowsState: true } or Toggle
        && (node.IsWithin(control) || control.IsWithin(node));
}
