/*
 * Looks up the controls and map places that the tutorial graphs point at or wait for. Everything
 * is worked out anew on each read from the live screens, windows and managers, so graphs pass
 * these members inside lambdas and use a change between null and a node as their condition.
 * Look-ups by name go through Named, which passes over whatever is hidden.
 */
namespace tovo.Tutorial;

/// <summary>The controls that the graphs point at. Each is null while it is not showing.</summary>
public static class Sights
{
    /// <summary>
    /// Width and height of the box that PlaceOf lays around a monster, in screen units.
    /// </summary>
    private static readonly Vector2 MonsterSize = new(300, 260);

    public static Node BuildButton => WindowGameOverlay.Instance.BuildButton;
    /// <summary>
    /// The same button serves both directions, so at any time just one of WayToMap and WayToCity is
    /// a node.
    /// </summary>
    public static Node? WayToMap => GameManager.inCityView ? Manager.uiComponents.switchViewButton : null;
    public static Node? WayToCity => GameManager.inCityView ? null : Manager.uiComponents.switchViewButton;
    public static Node SearchButton => WindowGameOverlay.Instance.SearchButton;
    public static Node? SearchGo => Named(UISearchMapPopup.Instance, "SearchMapGo");

    public static Node? CollectableQuest =>
        Missions.FirstOrDefault(row => row is { IsCollectable: true, IsSpecialMission: false });

    /// <summary>
    /// Takes the first special mission whether or not it can be collected, while CollectableQuest
    /// leaves special missions out.
    /// </summary>
    public static Node? RecommendedQuest => Missions.FirstOrDefault(row => row.IsSpecialMission);

    /// <summary>What the map's search found last.</summary>
    public static MapMonster? Monster =>
        !GameManager.inCityView && UISearchMapPopup.Instance?.LastSearchedResource is { } found
            ? MonstersManager.Instance.GetActiveMonsterById(found.ID)
            : null;

    /// <summary>
    /// Stays null while the search popup still shows its go button, so a wait for the plate also
    /// waits for the popup to go. After that it needs a found monster that is active on the map.
    /// </summary>
    public static Node? MonsterPlate => SearchGo == null ? Monster?.uiIdlePlate.Node.Children[0] : null;

    /// <summary>The button that sends the march, once it has troops.</summary>
    public static Node? StartMarch =>
        Manager.uiLayers.Windows.Existing<UISelectMarchTroops>() is { IsActiveAndEnabled: true, totalTroops: 0 }
            ? null
            : InWindow("Start March") ?? OnScreen("Start March");

    private static GameManager Manager => GameManager.Instance;

    private static IEnumerable<QuestPreviewItem> Missions =>
        WindowGameOverlay.Instance.MissionsPanel.Node.GetAllInChildren<QuestPreviewItem>();

    /// <summary>
    /// Call it only while Monster is not null, because PlaceOf reads the monster's position without
    /// a check.
    /// </summary>
    public static Rect MonsterPlace() => PlaceOf(Monster!);

    public static Rect PlaceOf(MapMonster monster)
    {
        var figures = MapController.Instance.MapCamera.WorldToScreen(monster.CollisionHelper.Node.Position);
        // The box is centred on the monster: a screen position of (500, 400) gives a corner at
        // (350, 270) and a size of 300 by 260.
        return new Rect(figures.X - MonsterSize.X / 2, figures.Y - MonsterSize.Y / 2, MonsterSize.X, MonsterSize.Y);
    }

    public static Node? OnScreen(string name) => Named(Manager.uiLayers.Screens.Node, name);

    public static Node? InWindow(string name) => Named(Manager.uiLayers.Windows.Node, name);

    /// <summary>The building's row in the build menu; while it is not listed, the tab that lists it.</summary>
    public static Node? InBuildMenu(int type, string tab) =>
        UIManager.Instance.BuildMenu is { IsOpen: true } menu
            ? menu.Node.GetAllInChildren<BuildMenuItem>().FirstOrDefault(row => row.Building.Type == type)?.Node
                ?? Named(menu, tab)
            : null;

    /// <summary>
    /// Null while nothing is selected in the city or the selected item has no ring.
    /// </summary>
    public static Node? InRing(string term) =>
        CityManager.instance.selectedItem?.Node.GetInChildren<BaseItemSelectionUIScript>()?.ButtonOf(term);

    public static Node? BubbleOver(int type) =>
        CityManager.instance.GetBuildingOfType(type)?.UI.statusUiInstance.Node.GetInChildren<Button>();

    /// <summary>
    /// A hidden root ends the search at once and hidden descendants are skipped, so null means
    /// either missing or not showing.
    /// </summary>
    private static Node? Named(Node? root, string name) =>
        root is { ActiveInHierarchy: true } ? root.FindDeep(name, includeInactive: false) : null;
}
