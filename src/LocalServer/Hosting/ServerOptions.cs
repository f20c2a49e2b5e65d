namespace Zund.LocalServer;

public sealed record ServerOptions
{
    public const int DefaultPort = 3014;

    /// <summary>Where the save lives. Null keeps the game in memory only.</summary>
    public string? DataFolder { get; init; }

    /// <summary>0 takes any free port.</summary>
    public int Port { get; init; }
    public bool FallBackToFreePort { get; init; }
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Puts a ready-made player into a save that has none, for the first device that logs in.</summary>
    public Seed? Seed { get; init; }

    /// <summary>For a new save. An existing one keeps its lords.</summary>
    public WorldSize World { get; init; } = WorldSize.Full;

    /// <summary>False keeps the lords still: they start nothing by themselves.</summary>
    public bool LordsAct { get; init; } = true;

    /// <summary>
    /// Serves the program that it is part of, and turns every other away. So an unknown device is that program's own, which
    /// has lost its id.
    /// </summary>
    public bool IsPrivate { get; init; }

    /// <summary>Makes chance repeatable.</summary>
    public int? RandomSeed { get; init; }

    /// <summary>Areas beside the built-in ones: a test's own routes, or a change to the configuration.</summary>
    public IReadOnlyList<Area> ExtraAreas { get; init; } = [];
}
