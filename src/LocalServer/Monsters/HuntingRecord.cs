namespace Zund.LocalServer.Monsters;

/// <summary>What a player has hunted. Part of his state.</summary>
public sealed class HuntingRecord
{
    public SortedSet<int> LevelsBeaten { get; init; } = [];

    public int HighestLevel => LevelsBeaten.Max;
}
