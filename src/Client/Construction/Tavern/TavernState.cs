namespace tovo.Construction;

/// <summary>The tavern's two chests.</summary>
public sealed class TavernState
{
    public enum ChestKind
    {
        Secret = 1,
        Mystery,
    }

    public TavernState(JsonNode? crates = null)
    {
        foreach (var crate in crates.Elements().OfType<JsonNode>())
            UpdateChest(crate);
    }

    /// <summary>Always holds both kinds; a chest that the server has not sent is null.</summary>
    public Dictionary<ChestKind, TavernChestState?> Chests { get; } =
        new() { [ChestKind.Secret] = null, [ChestKind.Mystery] = null };

    public bool HasFreeChest => Chests.Values.Any(chest => chest is { IsAvailableFree: true });

    public void UpdateChest(JsonNode? crate)
    {
        if (
            Enum.TryParse<ChestKind>(crate.Text("type", nameof(ChestKind.Secret)), out var kind) && Enum.IsDefined(kind)
        )
            Chests[kind] = new TavernChestState(crate);
    }
}
