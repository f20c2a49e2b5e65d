namespace Zund.LocalServer.Heroes;

/// <summary>Who leads the players' armies. A save keeps both, so it opens under either.</summary>
public enum Leaders
{
    Lord,
    Commanders,
}
