namespace tovo.Events;

/// <summary>Whose outpost stood on a tile of the battle-royale map.</summary>
public sealed record ArenaOutpostRuinsDetails(string OwnerName, int OwnerAvatarId)
{
    /// <summary>From a tile's "player"; nothing when that names nobody.</summary>
    public static ArenaOutpostRuinsDetails? Read(JsonNode? player) =>
        player.Text("name") is { Length: > 0 } name ? new(name, player.Int("avatarId", -1)) : null;
}
