namespace Zund.LocalServer;

/// <summary>Whether a lord may be the one to do something that this human should notice.</summary>
public delegate bool Among(PlayerSummary lord, PlayerSummary human);

/// <summary>The usual choices of <see cref="Among"/>.</summary>
public static class Lords
{
    private const int NeighbourhoodRadius = 30;

    public static bool Countrymen(PlayerSummary lord, PlayerSummary human) =>
        lord.Castle.KingdomId == human.Castle.KingdomId;

    public static bool Neighbours(PlayerSummary lord, PlayerSummary human) =>
        Countrymen(lord, human) && lord.Castle.DistanceTo(human.Castle) <= NeighbourhoodRadius;

    public static bool Allies(PlayerSummary lord, PlayerSummary human) => lord.IsAllyOf(human);

    /// <summary>Neighbours who are no allies.</summary>
    public static bool Rivals(PlayerSummary lord, PlayerSummary human) =>
        Neighbours(lord, human) && !Allies(lord, human);
}
