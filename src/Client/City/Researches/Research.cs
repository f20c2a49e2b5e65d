namespace tovo.City;

/// <summary>The player's standing in one research.</summary>
public sealed class Research(byte level, byte maxLevel)
{
    public byte CurrentLevel { get; set; } = level;
    public byte MaxLevel { get; set; } = maxLevel;
}
