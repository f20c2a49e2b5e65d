namespace Zund.LocalServer.Marches;

/// <summary>Saved by number.</summary>
public enum MarchPhase
{
    /// <summary>Not yet out, or back.</summary>
    Home,

    /// <summary>On its way, or attacking where that has led it.</summary>
    Moving,
    Gathering,

    /// <summary>In an ally's castle or in a wonder: the client's "reinforcements".</summary>
    Garrisoned = 4,

    /// <summary>Waiting for a rally to set out, or marching in it behind its caller.</summary>
    Rallied,
}
