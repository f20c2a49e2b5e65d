namespace Zund.LocalServer;

/// <summary>How many lords a new save gets.</summary>
public enum WorldSize
{
    Empty = 0,

    /// <summary>Those that the lords' table names, all close to the start.</summary>
    Few = 20,
    Full = 200,

    /// <summary>For measuring.</summary>
    Tenfold = 2000,
}
