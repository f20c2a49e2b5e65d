namespace Zund.LocalServer;

/// <summary>How far a lord has come by now. Areas raise his state to it in <see cref="Area.Grow"/>.</summary>
/// <param name="Days">Of play, as a human would have needed them.</param>
/// <param name="IsFirst">He has no state yet. Otherwise he has what was saved when something last happened to him.</param>
public sealed record Standing(Lord Lord, double Days, int CastleLevel, bool IsFirst)
{
    /// <summary>Chance that is the same whenever this lord is looked at.</summary>
    public Dice Dice(int purpose) => new(Lord.Id, Lord.Home.Id, purpose);
}
