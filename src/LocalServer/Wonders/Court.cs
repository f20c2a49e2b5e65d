namespace Zund.LocalServer.Wonders;

/// <summary>A kingdom's king and those to whom he has given titles. Part of the world's state, under the kingdom's id.</summary>
public sealed class Court
{
    public const int King = 1;

    /// <summary>The terms of the titles, from the king down.</summary>
    public static readonly string[] Names =
    [
        "",
        "TheKing",
        "TheQueen",
        "TheHand",
        "TheGladiator",
        "ThePalladin",
        "TheMarksman",
        "TheSquire",
        "ThePhilosopher",
        "TheArchitect",
        "TheBuffoon",
        "TheStableBoy",
        "TheDonkeyHerder",
        "TheBeggar",
        "TheConvict",
        "TheMadman",
        "TheFool",
        "TheWhippingBoy",
    ];

    /// <summary>This and the later titles are given in mockery.</summary>
    public const int FirstMockTitle = 10;

    /// <summary>Player ids by title.</summary>
    public SortedDictionary<int, int> Holders { get; init; } = [];
}
