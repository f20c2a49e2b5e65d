namespace tovo;

/// <summary>The commander joins when a building reaches a level.</summary>
public sealed class CommanderSourceBuilding(int buildingId, int requiredLevel) : CommanderSource
{
    public int buildingId { get; } = buildingId;
    public int requiredLevel { get; } = requiredLevel;

    // TODO(heroes): GetSourceImage, the building's city picture at requiredLevel

    public override string GetSourceText() =>
        Localization
            .Get("CommanderSourceTextBuilding")
            .Replace("{BUILDING_NAME}", BuildingsTypes.names.ElementAtOrDefault(buildingId))
            .Replace("{LEVEL}", $"{requiredLevel}");

    public override string GetSourceCountText()
    {
        var level = GameManager.buildingTiles.Values.Where(b => (int)b.Type == buildingId).Max(b => (int?)b.Level) ?? 1;
        return $"{level}/{requiredLevel}";
    }
}
