namespace tovo.Map.Art;

/// <summary>A moment of an action's loop; the phase runs from 0 to 1.</summary>
internal readonly record struct Pose(Common.State Action, float Phase)
{
    public bool Walks => Action == Common.State.WALK;

    /// <summary>How far wheels have rolled.</summary>
    public float Roll => Walks ? Phase : 0;

    /// <summary>From 0, wound up or at rest, to 1, just let go.</summary>
    public float Blow => Action == Common.State.ATTACK ? (Phase < 0.7f ? 1 - Phase / 0.7f : (Phase - 0.7f) / 0.3f) : 0;

    public float Wave(float lag = 0) => float.SinPi(2 * (Phase - lag));
}
