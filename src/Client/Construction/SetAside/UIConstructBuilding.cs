/*
 * Shows one of two building grids, urban or rural, and marks the buildings whose requirements are
 * not met. ShowMenuEntries opens the window and picks the grid; enabling hides unique buildings
 * the player already has and starts a check that rewrites the warnings each second until the menu
 * is disabled. Choose leaves the menu for the upgrade window.
 */
using static tovo.City.BuildingsTypes;

namespace tovo.Construction;

/// <summary>The older build menu: a fixed grid of the buildings that suit an empty tile, in town or outside.</summary>
public sealed partial class UIConstructBuilding : View
{
    private static readonly int[] RuralTypes = [FARM, LUMBER_CAMP, IRON_MINE, QUARRY, GOLD_MINE];
    private static readonly int[] UrbanTypes =
    [
        HOUSE,
        BARRACKS,
        UNIVERSITY,
        HOSPITAL,
        STOREHOUSE,
        WATCHTOWER,
        MARKETPLACE,
        EMBASSY,
        HALL_OF_WAR,
    ];

    private readonly List<(int Type, Node Entry, Label Warning)> _entries = [];
    private Label windowTip = null!;
    private Node ruralBuildings = null!;
    private Node urbanBuildings = null!;

    public ScrollView scrollView { get; private set; } = null!;

    /// <summary>Opens on the grid that the pressed tile's tag asks for.</summary>
    public void ShowMenuEntries() => ShowMenuEntries(urban: Control.Current?.Node.Tag == "Urban");

    public void ShowMenuEntries(bool urban)
    {
        UIWindow.Show(Node);
        urbanBuildings.SetActive(urban);
        ruralBuildings.SetActive(!urban);
        windowTip.Term = urban ? "ConstructBuildingUrbanWindowTip" : "ConstructBuildingRuralWindowTip";
    }

    protected override void OnEnabled()
    {
        // Runs once per opening, so an entry's visibility is not revised while the menu stays up;
        // only the warnings are.
        foreach (var (type, entry, _) in _entries)
            entry.SetActive(!Game.Instance.HasUniqueBuilding(type));
        // The tiny first delay fills the warnings almost at once instead of after a full second.
        Repeat(CheckRequirements, firstDelay: 0.001, interval: 1);
    }

    protected override void OnDisabled()
    {
        CancelInvoke();
        scrollView.ScrollToStart();
    }

    private void CheckRequirements()
    {
        foreach (var (type, _, warning) in _entries)
            warning.Text = Game.Instance.areConstructionRequirementsMet(type, 1)
                ? ""
                : Localization.Get("RequirementsNotMet");
    }

    private static void Choose(int type)
    {
        UIWindow.ShowClean(null);
        UIWindowUpgradeBuilding.Open(BuildingFactory.make(type, -1));
    }
}
