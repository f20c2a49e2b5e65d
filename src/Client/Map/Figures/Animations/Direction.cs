namespace tovo.Map.Animations;

/// <summary>Where a figure looks on the screen; north is up.</summary>
public enum Direction
{
    E,
    NE,
    N,
    NW,
    W,
    SW,
    S,
    SE,
}
