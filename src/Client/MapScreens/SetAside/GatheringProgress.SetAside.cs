namespace tovo.MapScreens;

// What nothing calls now.
public readonly partial struct GatheringProgress
{
    /// <summary>The way to the next piece of gold, which takes seconds to dig out.</summary>
    public float UnitFraction
    {
        get
        {
            var period = Math.Max(1, (int)(1 / gathering.Speed));
            return Fraction >= 1 ? 1 : (float)(_elapsed % period / period);
        }
    }
}
