/*
 * Builds and caches the content panels under one holder node. PanelOf makes a panel on first
 * request and returns the same node afterwards; a new one starts hidden, and PanelOf neither shows
 * it nor hides the others, so the caller calls HideAll and activates the one it wants.
 */
using static tovo.City.BuildingsTypes;

namespace tovo.Construction;

/// <summary>The content panels of the details window, each built when its building is first looked at.</summary>
public sealed class BuildingDetailsTypes(Node holder)
{
    private static readonly Dictionary<int, Func<Node>> Templates = new()
    {
        [NONE] = () => Node.With<DefaultBuildingPanel>(),
        [CASTLE] = () => Node.With<CastlePanel>(),
        [STOREHOUSE] = () => Node.With<UIVault>(),
        [BARRACKS] = () => Node.With<UIBarracksWindow>(),
        [HOSPITAL] = () => Node.With<UIHospital>(),
        [UNIVERSITY] = () => Node.With<UniversityPanel>(),
        [WATCHTOWER] = () => Node.With<UIWatchtower>(),
        [GOLD_MINE] = () => Node.With<UIGoldMineWindow>(),
        [MARKETPLACE] = () => Node.With<UIMarketplaceWindow>(),
        [EMBASSY] = () => Node.With<UIEmbassyWindow>(),
        [HALL_OF_WAR] = () => Node.With<UIHallOfWarWindow>(),
    };

    private readonly Dictionary<int, Node> _panels = [];

    /// <summary>The type's own panel, or the default one.</summary>
    public Node PanelOf(int buildingType)
    {
        // Types without a template share the key NONE, and so a single default panel: FARM and
        // QUARRY get the same node, which must be filled again for each building.
        var key = Templates.ContainsKey(buildingType) ? buildingType : NONE;
        if (!_panels.TryGetValue(key, out var panel))
            _panels[key] = panel = Templates[key]().Hidden().In(holder);
        return panel;
    }

    public void HideAll()
    {
        foreach (var panel in _panels.Values)
            panel.SetActive(false);
    }
}
