/*
 * Takes the elapsed time once, when constructed, so that the amount, the fraction and the seconds
 * left all speak of the same moment.
 */
namespace tovo.MapScreens;

/// <summary>How far one of the player's gatherings has come at this moment.</summary>
public readonly partial struct GatheringProgress(PlayerGatheringCacheResource gathering)
{
    private readonly double _elapsed = (Clock.UtcNow - gathering.StartTime).TotalSeconds;

    public int Amount => Math.Min((int)(_elapsed * gathering.Speed + gathering.CurrentAmount), gathering.TotalAmount);
    public string AmountText => $"{Utils.FormatNumber(Amount)} / {Utils.FormatNumber(gathering.TotalAmount)}";
    public float Fraction => gathering.TotalAmount > 0 ? (float)Amount / gathering.TotalAmount : 1;

    /// <summary>
    /// With 1000 in total, 200 at the start, speed 4 and 50 seconds gone, Amount is 400 and 150
    /// seconds remain.
    /// </summary>
    public float SecondsLeft =>
        gathering.Speed > 0
            ? Math.Max(0, (gathering.TotalAmount - gathering.CurrentAmount) / gathering.Speed - (int)_elapsed)
            : 0;
}
