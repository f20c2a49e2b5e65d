namespace tovo.Map.Animations;

/// <summary>In the order of a sheet's blocks, from the bottom.</summary>
public enum AnimType
{
    ATTACK,
    IDLE,
    WALK,
}
