using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.Items;

/// <summary>One item of the catalogue. Which members mean something depends on its <see cref="Category"/>.</summary>
public sealed record ItemDefinition
{
    public sealed record Content(int Id, int Amount);

    public required int Id { get; init; }
    public required string Category { get; init; }
    public string? Type { get; init; }
    public int? Rarity { get; init; }
    public bool ArenaItem { get; init; }

    /// <summary>How much gathering it takes to win it in the arena.</summary>
    public int Weight { get; init; }

    /// <summary>Points, gold, slots or pieces.</summary>
    public int Amount { get; init; }
    public int Seconds { get; init; }
    public int BonusValue { get; init; }
    public BonusType BonusType { get; init; }
    public BonusType CounterBonusType { get; init; }
    public double Multiplier { get; init; }
    public int Slot { get; init; }
    public ResourceType ResourceType { get; init; }
    public int Quantity { get; init; }
    public IReadOnlyList<Content> GameItems { get; init; } = [];

    /// <summary>In gold; null when the store does not sell it.</summary>
    public int? Price { get; init; }
    public int? AlliancePrice { get; init; }
    public int? MarketPrice { get; init; }

    /// <summary>Can be used without being owned.</summary>
    public bool Free { get; init; }

    /// <summary>Whom it serves; null for the lord and the commanders alike.</summary>
    public Leaders? Leaders { get; init; }

    public TimeSpan Duration => TimeSpan.FromSeconds(Seconds);

    public bool IsOfUseTo(Leaders leaders) => Leaders is null || Leaders == leaders;
}
