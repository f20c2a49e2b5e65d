/*
 * Joins a commander's configured definition (staticData) with the player's progress (playerData)
 * and answers questions that need both. The definition is read once on construction, while
 * SetCommanderPlayerData merges server messages into the progress whenever they arrive. Everything
 * else is computed on demand from these two and from the items the player owns, so nothing has to
 * be refreshed after an update.
 */
namespace tovo;

/// <summary>One of the roster that takes the lord's place while the commanders feature is on.</summary>
public sealed partial class Commander(uint id, JsonNode? definition) : Leader
{
    public const int MAX_TALENT_SLOTS = 4;

    /// <summary>
    /// Cast from the result of Hero.ParseStatus, so the numeric order here must agree with the
    /// values it returns.
    /// </summary>
    public enum Status
    {
        Resting,
        InMarch,
        Captured,
    }

    /// <summary>
    /// Member names are parsed from the configuration and, in lower case, form the icon names in
    /// CommanderArt, so renaming one affects both.
    /// </summary>
    public enum Specialization
    {
        Leadership,
        Gathering,
        Aviation,
        Infantry,
        Tanks,
        Monster,
    }

    public sealed class PlayerData : SkillAllocation
    {
        public int Rank { get; set; }
        public uint CurrentRankPoints { get; set; }

        /// <summary>0 until the commander is recruited.</summary>
        public int Level { get; set; }
        public ulong CurrentLevelXP { get; set; }
        public Status CommanderStatus { get; set; }
    }

    public uint CommanderID { get; } = id;
    public StaticData staticData { get; } = new(definition);
    public PlayerData playerData { get; } = new();

    public override int Level => playerData.Level;
    public override ulong CurrentLevelXP => playerData.CurrentLevelXP;
    public bool IsUnlocked => Level > 0;
    public bool IsFree => IsUnlocked && playerData.CommanderStatus == Status.Resting;
    public uint LevelCap => GetMaxLevelForRank(playerData.Rank);

    /// <summary>How many things about him wait for the player.</summary>
    public int NewsCount =>
        !IsUnlocked
            ? (IsSummonable() ? 1 : 0)
            : (Game.Instance.CommandersHandler.IsCommanderSeen(CommanderID) ? 0 : 1)
                + AvailableSkillPoints
                + staticData.Talents.Count(talent => talent is { CanUpgrade: true });

    public string Name => Localization.Get($"CommanderFullName{CommanderID}");
    public string Description => Localization.Get($"CommanderFullName{CommanderID}Description");
    public string SmallImagePath => GetSmallImagePath(CommanderID);
    public string LargeImagePath => SmallImagePath + "_big";

    protected override SkillAllocation Allocation => playerData;
    protected override LeaderTables Tables => staticData;

    public static string GetSmallImagePath(uint id) => $"commander_{id}";

    /// <summary>Takes the members that are present, and keeps the rest.</summary>
    public void SetCommanderPlayerData(JsonNode? json)
    {
        // The current value is passed as the default, so a partial message leaves missing members
        // as they were.
        playerData.Level = json.Int("level", playerData.Level);
        playerData.CurrentLevelXP = json.ULong("xp", playerData.CurrentLevelXP);
        playerData.Rank = json.Int("rank", playerData.Rank);
        playerData.CurrentRankPoints = json.UInt("rankPoints", playerData.CurrentRankPoints);
        if (json.GetValue("sp") is { } points)
            playerData.SetServerPoints(points.AsInt());
        if (json.GetValue("skills") is { } skills)
            playerData.SetServerLevels(skills.ToIntMap());
        // True after a message without "skills", false after one that brought them, even if
        // nothing else changed.
        playerData.KeptLocalLevels = !json.Has("skills");
        if (json.GetValue("status") is { } status)
            playerData.CommanderStatus = (Status)Hero.ParseStatus(status.AsText());
        // Slots count from 1 in the message and from 0 in the list. A slot with no talent is
        // skipped, and talents that are not mentioned keep their level.
        foreach (var (slot, level) in json.GetValue("talents").ToIntMap())
            if (staticData.Talents.ElementAtOrDefault(slot - 1) is { } talent)
                talent.CurrentLevel = level;
    }

    /// <summary>
    /// With entries that require levels 10 and 20, rank 0 is capped at 10 and rank 1 at 20; rank 2
    /// has no entry left and gets MaxLevel.
    /// </summary>
    public uint GetMaxLevelForRank(int rank) =>
        staticData.Ranks.ElementAtOrDefault(rank)?.LevelRequired ?? staticData.MaxLevel;

    /// <summary>
    /// The points to leave the given rank, not to reach it; 0 once there is no further promotion.
    /// </summary>
    public uint GetRankPointsNeededForRank(int rank) =>
        staticData.Ranks.ElementAtOrDefault(rank)?.PointItemsRequiredForUpgrade ?? 0;

    /// <summary>
    /// Locked talents add 0, since level 0 has no level data.
    /// </summary>
    public float GetTalentsBonusValue(BonusType type) =>
        staticData.Talents.Sum(talent => talent?.GetBonusValue(type) ?? 0);

    /// <summary>
    /// Recruiting costs the level 1 parts of the first talent. False when that slot or its first
    /// level is undefined; NewsCount shows the result as one piece of news.
    /// </summary>
    public bool IsSummonable() =>
        !IsUnlocked
        && staticData.Talents[0] is { } talent
        && talent.GetLevelData(1) is { } first
        && talent.HasPartsFor(first);
}
