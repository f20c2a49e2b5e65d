/*
 * Loads the city from server JSON into Game and keeps buildingTiles, a second index of the
 * buildings by tile. LoadCityConfig has to run before LoadCity, because AddBuilding works out
 * production and capacities from the Requirements set there. Pushed messages later refresh
 * resources, researches and the builder, and ResetCityProgress clears the city's static and
 * progress state.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <summary>The tile that never holds up <see cref="BuildingsMaxLevelReached"/>.</summary>
    private const int ExemptTile = 2;

    /// <summary>The city's buildings by tile.</summary>
    public static Dictionary<int, Building> buildingTiles { get; private set; } = [];

    /// <summary>The selected tile; -1 for none.</summary>
    public static int activeTileId { get; set; } = -1;

    /// <summary>The tile of the first building of the type.</summary>
    public static int? GetBuildingTileId(int buildingType) =>
        buildingTiles.Values.FirstOrDefault(building => building.Type == buildingType)?.Tile;

    /// <summary>
    /// Gold mines and items that are unknown or not upgradable do not hold it up either. True for a
    /// city without buildings.
    /// </summary>
    public bool BuildingsMaxLevelReached() =>
        buildingTiles.Values.All(building =>
            building.Tile == ExemptTile
            || building.Type == BuildingsTypes.GOLD_MINE
            || CityItems.GetItem(building.Type) is not { configuration.isUpgradable: true }
            || building.Level >= Game.constructionMaxLevel
        );

    /// <summary>Enters a new or upgraded building under its tile.</summary>
    private static void StoreBuilding(Building building)
    {
        // Both indexes are written together, since Game looks up a type's tile here and then reads
        // the building from its own array.
        buildingTiles[building.Tile] = building;
        Game.Instance.AddBuilding(building);
    }

    private void LoadCityConfig(JsonNode config)
    {
        var game = Game.Instance;
        if (config.GetValue("city") is { } city)
        {
            game.BuildingLimits = city.GetValue("buildingsByCityLevel").ToMap(limits => limits.ToIntMap());
            game.LevelGridSize = city.GetValue("levels").ToMap(size => new CityGridSize(size));
        }
        game.Requirements = new Requirements(
            new ConstructRequirements(config.GetValue("buildings")),
            new ResearchRequirements(config.GetValue("researches"))
        );
        // Read from the Requirements assigned just above, so the order matters.
        Game.constructionMaxLevel = (byte)game.Requirements.ConstructionRequirements.GetMaxLevel(BuildingsTypes.CASTLE);

        foreach (var (research, level) in ResearchLevelsIn(config.GetValue("researchesMaxLevel")))
            research.MaxLevel = level;
        uiScripts.uiQueue.SetResearchAvailable();
        if (config.GetValue("instantBuild") is { } steps)
            game.InstantBuildCosts = new InstantBuildCosts(steps);
        // The present value is the fallback, so a configuration without this key changes nothing.
        Resource.m_CollectLowerLimitPercentage = config.Float(
            "minPercentToCollect",
            Resource.m_CollectLowerLimitPercentage
        );
    }

    private void LoadCity(JsonNode player)
    {
        // The tile is the entry's position in the list, and skipped entries still count: if the
        // second of three lacks a type, the others get tiles 0 and 2. Take keeps tiles within
        // Game's array.
        foreach (var (tile, json) in player.GetValue("buildings").Elements().Take(Game.MaxTiles).Index())
        {
            if (!json.Has("type") || !json.Has("level") || !json.Has("x") || !json.Has("y"))
                continue;
            var building = BuildingFactory.make(json.Int("type"), tile);
            building.Level = json.Int("level");
            building.X = json.Int("x");
            building.Y = json.Int("y");
            StoreBuilding(building);
        }
    }

    private void BindCityPushes()
    {
        OnPush("onRefreshResources", RefreshResources);
        OnPush("onRefreshResearches", RefreshResearches);
        OnPush("onRefreshBuilder", RefreshBuilder);
    }

    private void RefreshResearches(JsonNode? body)
    {
        foreach (var (research, level) in ResearchLevelsIn(body))
            research.CurrentLevel = level;
        // March slots are worked out again only if the player has this research, after the new
        // levels are in place.
        if (Game.Instance.HasResearch(ResearchTypes.Type.Combat_MarchSlot))
        {
            Game.Instance.UpdateMarchesCapacity();
            UpdateActiveMarchesViews.Fire();
        }
        uiScripts.uiQueue.SetResearchAvailable();
    }

    /// <summary>
    /// Undefined types are dropped before the array is indexed, so an unfamiliar number from the
    /// server cannot run past its end.
    /// </summary>
    private static IEnumerable<(Research Research, byte Level)> ResearchLevelsIn(JsonNode? levels) =>
        levels
            .NumberedMembers()
            .Where(entry => Enum.IsDefined((ResearchTypes.Type)entry.Key))
            .Select(entry => (Game.Instance.Researches[entry.Key], (byte)entry.Value.AsInt()));

    private void ResetCityProgress()
    {
        // The routine is stopped before the state it may rely on is cleared.
        StopRoutine(_updateResourcesRoutine);
        PauseUpdateResources(false);
        buildingTiles = [];
        activeTileId = -1;
        currentlyBuildingTileId.Clear();
        isResearchInProgress = false;
        isTrainingTroopsInProgress = false;
        isHealingTroopsInProgress = false;
    }
}
