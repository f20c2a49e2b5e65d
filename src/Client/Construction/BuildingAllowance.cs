namespace tovo.Construction;

/// <summary>How many of a building type the player has, against how many the castle allows.</summary>
/// <param name="Limit">Null where the configuration gives none, which allows nothing.</param>
/// <param name="NextCastleLevel">The castle level that allows another; null when none does.</param>
public readonly record struct BuildingAllowance(int Owned, int? Limit, int? NextCastleLevel)
{
    public int Room => Math.Max(0, (Limit ?? 0) - Owned);
    public bool AllowsMore => Room > 0;

    public static BuildingAllowance Of(int type)
    {
        var (game, tiles) = (Game.Instance, GameManager.buildingTiles);

        // A first construction enters the tiles only when it ends, but the server counts it from its start.
        var owned =
            tiles.Values.Count(building => building.Type == type)
            + game.RunningTimers.Count(timer => timer.TypeId == type && !tiles.ContainsKey(timer.TileId));
        var limits = game.BuildingLimits.GetValueOrDefault(type) ?? [];
        return new BuildingAllowance(
            owned,
            limits.TryGetValue(game.GetBuildingLevel(BuildingsTypes.CASTLE), out var limit) ? limit : null,
            limits.Where(level => level.Value > owned).Min(level => (int?)level.Key)
        );
    }
}
