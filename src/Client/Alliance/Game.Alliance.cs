namespace tovo.Core;

public partial class Game
{
    private const int LeaderRank = 5;

    /// <summary>The types of gift, by their number.</summary>
    public static Dictionary<int, AllianceGiftItem> AllianceGifts { get; set; } = [];

    /// <summary>The alliances last offered for joining.</summary>
    public List<Alliance> Alliances { get; set; } = [];
    public int AlliancePoints { get; set; }
    public int HelpAlliancePoints { get; set; }
    public List<AllianceGift> PlayerAllianceGifts { get; private set; } = [];
    public uint AllianceGiftLevel { get; set; }
    public uint AllianceGiftPointsCurrent { get; set; }
    public uint AllianceGiftPointsRequired { get; set; }
    public EmbassyBuildingDetails? EmbassyDetails { get; set; }
    public ReactiveDictionary<string, ActiveReinforcement> ActiveReinforcements { get; } = new();

    /// <summary>The names of ranks 1 to 5; rank 0, no alliance, has none.</summary>
    public string[] RankNames =>
        field ??= ["", .. Enumerable.Range(1, LeaderRank).Select(rank => Localization.Get($"AllianceRank{rank}Name"))];

    public void SetAlliancePoints(JsonNode? points)
    {
        AlliancePoints = points.Int("total");
        HelpAlliancePoints = points.Int("pointsFromHelping");
    }

    public void SetAllianceGiftLevel(JsonNode? giftLevel)
    {
        AllianceGiftLevel = giftLevel.UInt("level");
        AllianceGiftPointsCurrent = giftLevel.UInt("points");
        AllianceGiftPointsRequired = giftLevel.UInt("pointsRequired");
    }

    // A player without an alliance is sent none of these keys, so nothing would overwrite another account's values.
    private void ResetAlliance()
    {
        ActiveReinforcements.Clear();
        PlayerAllianceGifts = [];
        AllianceGifts = [];
        Alliances = [];
        EmbassyDetails = null;
        SetAlliancePoints(null);
        SetAllianceGiftLevel(null);
        ResetAllianceResearch();
    }
}
