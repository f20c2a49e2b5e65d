/*
 * Describes a building as the way to a commander, with its picture and name at the required level
 * and the player's progress towards it.
 */
namespace tovo;

/// <summary>The commander joins when a building reaches a level.</summary>
public sealed class CommanderSourceBuilding(int buildingId, int requiredLevel) : CommanderSource
{
    public int buildingId { get; } = buildingId;
    public int requiredLevel { get; } = requiredLevel;

    public override string? GetSourceImage() => BuildingPicture.Of(buildingId, requiredLevel);

    public override string GetSourceText() =>
        Localization.Get(
            "CommanderSourceTextBuilding",
            ("BUILDING_NAME", BuildingsTypes.names.ElementAtOrDefault(buildingId)),
            ("LEVEL", requiredLevel)
        );

    /// <summary>
    /// A building without an entry counts as level 1, so a requirement of 5 then reads "1/5".
    /// </summary>
    public override string GetSourceCountText() =>
        $"{Game.Instance.BuildingsMaxLevel.GetValueOrDefault(buildingId, 1)}/{requiredLevel}";
}
