/*
 * Turns one JSON entry into a record of troops sent out. Its ID is the key under which the game
 * holds it, one entry per target, and its grid position is worked out on demand to be compared
 * with map targets.
 */
namespace tovo.Alliances;

/// <summary>Troops of the player that stand at an ally's castle or at a wonder.</summary>
public sealed class ActiveReinforcement(JsonNode? data)
{
    public enum ReinforceTargetType
    {
        Player,
        Wonder,
    }

    /// <summary>
    /// A non-zero wonder id wins over the player id. Wonder 7 gives "Wonder_7", and player 7 gives
    /// "Player_7", so equal numbers of the two kinds do not collide.
    /// </summary>
    public string ID =>
        WonderId != 0 ? $"{ReinforceTargetType.Wonder}_{WonderId}" : $"{ReinforceTargetType.Player}_{PlayerID}";
    public string PlayerName { get; } = $"<{data.Text("allianceAcronym")}>{data.Text("player")}";
    public int PlayerID { get; } = data.Int("playerId");
    public uint Troops { get; } = data.UInt("troopCount");

    /// <summary>Counts by tier, then by troop type.</summary>
    public JsonNode? TroopsByKind { get; } = data.GetValue("troops");
    public ulong WonderId { get; } = data.ULong("wonderId");
    public WonderType WonderType { get; } = (WonderType)data.Int("wonderType");
    public uint CommanderID { get; } = data.UInt("commanderId");
    public uint DisplayK { get; } = (uint)KingdomsHandler.GetDisplayKingdomId(data.Int("k"));
    public uint DisplayX { get; } = data.UInt("x");
    public uint DisplayY { get; } = data.UInt("y");
    public Vector2 GridPosition => KingdomsHandler.GetGridPosition((int)DisplayX, (int)DisplayY, (int)DisplayK);
}
