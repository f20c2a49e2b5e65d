namespace tovo.Map.Animations;

/// <summary>The tiers that have a sheet of their own.</summary>
public enum TroopTier
{
    T1,
    T2,
    T3,
    T4,
}
