namespace Zund.LocalServer.City;

/// <summary>One type and tier of troop, in the shape of the configuration.</summary>
public sealed record Troop(
    TroopType Type,
    int Tier,
    int Attack,
    int Defense,
    int Health,
    int Speed,
    double RealSpeed,
    int Upkeep,
    int Power,
    int Load,
    TroopCost TrainRequirements,
    TroopCost HealRequirements
);
