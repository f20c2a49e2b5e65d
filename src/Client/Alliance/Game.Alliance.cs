namespace tovo.Core;

public partial class Game
{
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
        ["", .. Enumerable.Range(1, AllianceRanks.Leader).Select(rank => Localization.Get($"AllianceRank{rank}Name"))];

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

    /// <summary>Drops what belonged to the alliance that the player has left.</summary>
    public void ForgetAlliance()
    {
        setHelpsRequested([]);
        UserHelpRequests = [];
        QueueTimer?[] helped =
        [
            .. RunningTimers,
            ResearchTimer,
            HealTimer,
            UpgradeEquipmentTimer,
            UpgradeSuppliesTimer,
        ];
        foreach (var timer in helped)
            timer?.HelpRequestedProperty.Value = 0;
        PlayerAllianceGifts = [];
        GameEvents.RemoveAll(gameEvent => gameEvent.GameEventType == GameEvent.EventType.AllianceEvent);
        foreach (var research in AllianceResearchDefinitions.Values)
            research.Player = new AllianceResearchPlayer();
        ResetAllianceResearch();
        AllianceResearchDonated = new AllianceResearchDonated(null);
    }

    /// <summary>The gifts that wait to be opened.</summary>
    public int AvailableAllianceGifts =>
        PlayerAllianceGifts.Count(gift => gift is { IsAvailable: true, IsExpired: false });
    public int DonationChances => AllianceResearchDonated?.DonateChances?.ChanceAmount ?? 0;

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
