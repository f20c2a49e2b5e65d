namespace tovo.Events;

/// <summary>One tile of the flat map of <see cref="BattleRoyaleMapController"/>.</summary>
public sealed class BattleRoyaleTile : Component
{
    public required Image sprite { get; init; }
    public required BoxCollider tileCollider { get; init; }
}
