/*
 * Reads one troop definition from JSON, once, in the constructor, and keeps it in get-only
 * properties. The costs are held twice, as the raw JSON nodes and as the bills read from them.
 * Names, descriptions and sprite names are built from tier and kind at each access instead of
 * being stored. CountIn finds this troop's number in a set keyed by tier and then by kind, and the
 * counts at home and elsewhere go through it.
 */
namespace tovo;

/// <summary>The definition of one kind of troop at one tier. All figures are per unit.</summary>
public sealed class Troop
{
    /// <summary>Higher tiers fight in the arena only.</summary>
    public const int MaxMainGameTier = 4;

    /// <summary>
    /// Starts with an empty entry so that the tier itself is the index: tier 3 gives "III".
    /// </summary>
    private static readonly string[] TierSymbols = ["", "I", "II", "III", "IV", "V"];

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
        // Read as a double, so healing time keeps a fraction, while training time is a whole
        // number.
        TimeNeededToHeal = heal.Double("time");

        // The bills are read from the two properties set above, so they have to come after them.
        TrainCost = ResourceBill.Read(ResourcesNeededToTrain);
        HealCost = ResourceBill.Read(ResourcesNeededToHeal);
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
    public ResourceBill TrainCost { get; }
    public ResourceBill HealCost { get; }

    public string TypeName => TypeTable.Translate(TroopTypes.KindTerm((int)Type));
    public string Name => TroopTypes.GetNameFromTierAndType(Tier, Type);
    public string Description => TroopTypes.TierText(Tier, Type, "Description");
    /// <summary>
    /// Tier 2 of kind 1 gives "troop_tier_2_1"; the sprites must be named to this pattern.
    /// </summary>
    public string SpriteName => $"troop_tier_{Tier}_{Type}";
    public string TierBadge => $"{Tier}_roman_small";
    public string TierSymbol => TierSymbols.EntryOrEmpty((int)Tier);

    /// <summary>How many of this troop a set of the form {tier: {kind: count}} holds.</summary>
    public uint CountIn(JsonNode? troops) => troops.GetValue($"{Tier}").UInt($"{Type}");
}
