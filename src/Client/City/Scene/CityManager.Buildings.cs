namespace tovo.City;

// Placing, finishing and counting buildings.
public sealed partial class CityManager
{
    private static ConstructRequirements Definitions => Game.Instance.Requirements.ConstructionRequirements;

    /// <summary>The stage whose picture a building of that level shows.</summary>
    public static Common.Level GetBuildingTexture(int level, int buildingType) =>
        buildingType == BuildingsTypes.CASTLE ? GetBuildingTextureWithEvents(level) : StageAt(level);

    /// <summary>The castle's stage, which an active skin overrides.</summary>
    public static Common.Level GetBuildingTextureWithEvents(int level) =>
        Game.Instance.ActiveSkin.IsCastleSkinActive ? Common.Level.SKIN : StageAt(level);

    /// <summary>Shows a building whose construction has ended.</summary>
    public void UpdateBuilding(int instanceId, Building building)
    {
        if (GetBuildingWithTileId(instanceId) is not { } item)
            return;
        item.building = building;
        if (building.Level <= 0)
            return;
        if (building.Level == 1)
            item.CheckWorkTimer();
        if (building is not Road)
            item.StartRoutine(AnimateFinish(item));
        else if (BuildingAllowance.Of(building.Type).AllowsMore)
            PlaceBuilding(building);
    }

    /// <summary>Offers a new building of that type for the player to place.</summary>
    public void PlaceBuilding(Building building)
    {
        if (Game.Instance.GetFreeBuilder() != 0 || building is Road)
            UpgradeActions.PlaceNewBuilding(building.Type, "NoSpaceForNewBuildings");
    }

    /// <summary>
    /// The view of a building that the server has accepted at that place. While the reply was on its way the player may
    /// have dragged a new one on, or cancelled it.
    /// </summary>
    public BaseItemScript? ViewOfAccepted(int type, int tile, int x, int z)
    {
        if (GetBuildingWithTileId(tile) is { } view)
        {
            if (view.ownedItem || (!view.IsLifted && view.GetPosition() == new Vector3(x, 0, z)))
                return view;
            RemoveItem(view);
        }
        return AddItem(type, tile, x, z, immediate: true, ownedItem: true, BuildingFactory.make(type, tile));
    }

    public void AddBuilderAnimation(BaseItemScript item)
    {
        if (!item.IsCharacter)
            GetFreeBuilder()?.BuilderAction(item);
    }

    /// <summary>A builder whose building is done counts, although he may not have noticed yet.</summary>
    public BaseItemScript? GetFreeBuilder() =>
        GetBuildingsOfType(BuildingsTypes.BUILDERS_HUT)
            .Select(hut => hut.connectedItems.FirstOrDefault())
            .FirstOrDefault(builder => builder is { HasWork: false });

    public Node ShowParticle(CityEffect template, Vector3 position)
    {
        var effect = template.Create();
        effect.LocalPosition = position;
        return ParticlesContainer.AddChild(effect);
    }

    public int GetTotalProduction(int buildingType) =>
        GetBuildingsOfType(buildingType).Sum(item => item.building!.Production);

    public bool HasBuildingsAvailableToBuild() => BuildingsReadyToBuild(BuildingGroup.NONE) > 0;

    /// <summary>How many more buildings the castle's level allows; <c>NONE</c> counts all but the decorations.</summary>
    public int BuildingsReadyToBuild(BuildingGroup group) =>
        (
            group == BuildingGroup.NONE ? Definitions.GetAllBuildings() : Definitions.GetConstructionBuildingList(group)
        ).Sum(definition => BuildingAllowance.Of(definition.Type).Room);

    public void CheckIfNewBuildingsAvailable() =>
        WindowGameOverlay.Instance.BuildButton.UpdateNotificationCount(BuildingsReadyToBuild(BuildingGroup.NONE));

    public static Common.Level StageAt(int level) =>
        level switch
        {
            < 5 => Common.Level.LEVEL1,
            < 10 => Common.Level.LEVEL2,
            < 15 => Common.Level.LEVEL3,
            < 20 => Common.Level.LEVEL4,
            20 => Common.Level.LEVEL5,
            _ => Common.Level.LEVEL6,
        };

    private static IEnumerator AnimateFinish(BaseItemScript item)
    {
        yield return Yielders.Get(0.2f);
        item.Particles.ShowConstructionCompletedParticle();
        yield return Yielders.Get(0.2f);
        item.AnimateSelect();
        yield return null;
        item.SetLevel(item.building!.Level, item.building.Type);
    }
}
