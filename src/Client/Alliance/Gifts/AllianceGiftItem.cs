namespace tovo.Alliances;

/// <summary>One type of alliance gift, from the configuration.</summary>
public sealed class AllianceGiftItem
{
    /// <summary>The type of the gold prizes of alliance events.</summary>
    public const int EventGoldType = 100;

    private static readonly Dictionary<int, (string Term, string Icon)> Looks = new()
    {
        [1] = ("IronPack", "iron_gift"),
        [2] = ("BronzePack", "bronze_gift"),
        [3] = ("SilverPack", "silver_gift"),
        [4] = ("GoldPack", "gold_gift"),
        [5] = ("PlatinumPack", "platinum_gift"),
        [6] = ("StarterPack", "starter_pack_gift"),
        [7] = ("SpecialPack1", "special_pack_1_gift"),
        [8] = ("SpecialPack2", "special_pack_2_gift"),
        [9] = ("SpecialPack3Gift", "special_pack_3_gift"),
        [10] = ("EasterGift", "special_pack_3_gift"),
        [EventGoldType] = ("GoldGiftAllianceEventPrize", "gold_coins"),
    };

    public AllianceGiftItem(JsonNode? json, int type)
    {
        Type = type;
        Points = json.UInt("points");
        Level = json.UInt("level");
        (Name, Icon) = Looks.TryGetValue(type, out var look)
            ? (Localization.Get(look.Term), look.Icon)
            : (json.Text("name"), "");
    }

    public string Name { get; }

    /// <summary>What opening the gift adds towards the alliance's gift level.</summary>
    public uint Points { get; }
    public uint Level { get; }
    public int Type { get; }
    public string Icon { get; }
}
