using System.Globalization;

namespace tovo.Store;

/// <summary>What one VIP level costs and grants. Its benefits count only while VIP is active.</summary>
public class VipLevel
{
    public VipLevel(JsonNode? json)
    {
        PointsNedeed = json.UInt("pointsNeeded");
        var benefits = json.GetValue("benefits");
        foreach (var (bonus, value) in benefits.GetValue("bonuses").Members())
            Bonuses[uint.Parse(bonus, CultureInfo.InvariantCulture)] = value.AsText();
        Builder = benefits.GetValue("builder").UInt("slot");
        FreeSpeedUp = benefits.UInt("freeSpeedUp");
        DailyQuestsBonus = benefits.UInt("dailyQuestsBonus");
        AllianceQuestsBonus = benefits.UInt("allianceQuestsBonus");
        VipQuestsBonus = benefits.UInt("vipQuestsBonus");

        // The server switches a flag on by sending its key, whatever the value.
        AutoCompleteDailyQuests = benefits.Has("autoCompleteDailyQuests");
        AutoCompleteAllianceQuests = benefits.Has("autoCompleteAllianceQuests");
        AutoCompleteVipQuests = benefits.Has("autoCompleteVipQuests");
        CompleteAllQuests = benefits.Has("collectAll");
        CollectAllGifts = benefits.Has("collectAllAllianceGifts");
    }

    /// <summary>Percentages by bonus type, exactly as the server wrote them.</summary>
    public Dictionary<uint, string> Bonuses { get; } = [];

    /// <summary>The points from the level below to this one.</summary>
    public uint PointsNedeed { get; }

    /// <summary>In minutes.</summary>
    public uint FreeSpeedUp { get; }
    public uint DailyQuestsBonus { get; }
    public uint AllianceQuestsBonus { get; }
    public uint VipQuestsBonus { get; }
    public bool AutoCompleteDailyQuests { get; }
    public bool AutoCompleteAllianceQuests { get; }
    public bool AutoCompleteVipQuests { get; }
    public bool CompleteAllQuests { get; }
    public bool CollectAllGifts { get; }

    /// <summary>The builder slot that the level grants; 0 for none.</summary>
    public uint Builder { get; }
}
