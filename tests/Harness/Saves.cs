namespace Zund.Harness;

/// <summary>What a scenario or a gallery entry starts from.</summary>
public enum Saves
{
    /// <summary>An empty stage, with no server.</summary>
    Blank,

    /// <summary>A new save, but without its tutorial.</summary>
    NewPlayer,
    Midgame,
    Maxed,

    /// <summary>A new save as a player gets it.</summary>
    Tutorial,
}
