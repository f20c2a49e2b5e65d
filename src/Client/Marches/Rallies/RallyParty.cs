/*
 * Reads the profile fields that owner and target share, each falling back to the earlier record
 * and then to zero or empty text. Positions and kingdom are only carried over here, since the two
 * subclasses find them under different JSON keys and set them in their own constructors.
 */
namespace tovo.Marches;

/// <summary>What the two sides of a rally have in common.</summary>
public abstract class RallyParty(RallyParty? old, JsonNode? profile)
{
    /// <summary>
    /// Can be set by subclasses because a target's id does not come from the same JSON node as its
    /// profile.
    /// </summary>
    public uint ID { get; protected init; } = profile.UInt("id", old?.ID ?? 0);
    public string Name { get; } = profile.Text("name", old?.Name ?? "");
    public string AllianceName { get; } = profile.Text("allianceName", old?.AllianceName ?? "");
    public string AllianceAcronym { get; } = profile.Text("allianceAcronym", old?.AllianceAcronym ?? "");
    public uint AllianceId { get; } = profile.UInt("allianceId", old?.AllianceId ?? 0);
    public uint AllianceRank { get; } = profile.UInt("allianceRank", old?.AllianceRank ?? 0);
    public uint AvatarId { get; } = profile.UInt("avatarId", old?.AvatarId ?? 0);

    /// <summary>The world grid position.</summary>
    public Vector2 Coordinates { get; protected init; } = old?.Coordinates ?? default;
    public Vector2 DisplayCoordinates { get; protected init; } = old?.DisplayCoordinates ?? default;

    /// <summary>The displayed id.</summary>
    public uint KingdomId { get; protected init; } = old?.KingdomId ?? 0;

    protected static uint ReadKingdom(JsonNode? json) => (uint)KingdomsHandler.GetDisplayKingdomId(json.Int("k"));
}
