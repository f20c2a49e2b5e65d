namespace Zund.LocalServer.Battles;

/// <summary>What is attacked, by the name that reports give it.</summary>
public enum BattleTarget
{
    /// <summary>An army in the open.</summary>
    Gathering,
    Wonder,

    /// <summary>A castle.</summary>
    Player,
    Fort,
    Monster,
}
