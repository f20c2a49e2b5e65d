namespace tovo;

/// <summary>The definition of one kind of troop at one tier. All figures are per unit.</summary>
public sealed class Troop
{
    /// <summary>Higher tiers fight in the arena only.</summary>
    public const int MaxMainGameTier = 4;

    public Troop(JsonNode? json)
    {
        Type = json.UInt("type");
        Tier = json.UInt("tier");
        Attack = json.UInt("attack");
        Defense = json.UInt("defense");
        Health = json.UInt("health");
        Speed = json.UInt("speed");
        Upkeep = json.UInt("upkeep");
        Power = json.UInt("power");
        Load = json.UInt("load");
        RealSpeed = json.Float("realSpeed");

        var train = json.GetValue("trainRequirements");
        ResourcesNeededToTrain = train.GetValue("resources");
        TimeNeededToTrain = train.UInt("time");

        var heal = json.GetValue("healRequirements");
        ResourcesNeededToHeal = heal.GetValue("resources");
        TimeNeededToHeal = heal.Double("time");
    }

    public uint Type { get; }
    public uint Tier { get; }
    public uint Attack { get; }
    public uint Defense { get; }
    public uint Health { get; }
    public uint Upkeep { get; }
    public uint Power { get; }
    public uint Load { get; }

    /// <summary>As shown to the player; marches use <see cref="RealSpeed"/>.</summary>
    public uint Speed { get; }
    public float RealSpeed { get; }
    public JsonNode? ResourcesNeededToTrain { get; }
    public uint TimeNeededToTrain { get; }
    public JsonNode? ResourcesNeededToHeal { get; }
    public double TimeNeededToHeal { get; }

    public string TypeName => TypeTable.Translate(TroopTypes.KindTerm((int)Type));
    public string Name => TroopTypes.GetNameFromTierAndType(Tier, Type);
    public string Description => TroopTypes.TierText(Tier, Type, "Description");
}
