namespace Zund.LocalServer.Marches;

public enum MarchPhase
{
    /// <summary>Not yet out, or back.</summary>
    Home,

    /// <summary>On its way, or attacking where that has led it.</summary>
    Moving,
    Gathering,

    /// <summary>Holding a tile by itself: the client's "army".</summary>
    Encamped,

    /// <summary>In an ally's castle or in a wonder: the client's "reinforcements".</summary>
    Garrisoned,

    /// <summary>Waiting for a rally to set out, or marching in it behind its caller.</summary>
    Rallied,
}
