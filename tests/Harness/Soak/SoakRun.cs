using Zund.LocalServer.Heroes;

namespace Zund.Harness;

/// <summary>What one run of the soak plays. The same run makes the same moves.</summary>
public sealed record SoakRun(Saves Save, int Seed, int Steps)
{
    public Leaders Leaders { get; init; }

    /// <summary>A second client taps at random in the same world.</summary>
    public bool HasRival { get; init; }

    /// <summary>All the lords of a real game, not a scenario's twenty.</summary>
    public bool HasFullWorld { get; init; }

    /// <summary>Every answer is late, stalls and cuts are common, and the player clicks again while he waits.</summary>
    public bool HasBadLink { get; init; }

    /// <summary>A button of the HUD that is tapped whenever no screen is open, to get deep into one area.</summary>
    public string Haunt { get; init; } = "";

    /// <summary>The options of ./dev soak that play it.</summary>
    public override string ToString() =>
        $"--save {(Save == Saves.NewPlayer ? "new" : Save.ToString().ToLowerInvariant())} --seed {Seed} --steps {Steps}"
        + (Leaders == Leaders.Commanders ? " --leaders commanders" : "")
        + (HasRival ? " --rival" : "")
        + (HasFullWorld ? " --full-world" : "")
        + (HasBadLink ? " --bad-link" : "")
        + (Haunt == "" ? "" : $" --haunt {Haunt}");
}
