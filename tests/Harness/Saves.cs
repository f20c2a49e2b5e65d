namespace Zund.Harness;

/// <summary>What a scenario or a gallery entry starts from.</summary>
public enum Saves
{
    /// <summary>An empty stage, with no server.</summary>
    Blank,
    NewPlayer,
    Midgame,
    Maxed,
}
