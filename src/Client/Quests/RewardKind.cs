namespace tovo.Quests;

/// <summary>
/// What a kind of reward is called and looks like wherever quests tell of it. A new kind needs a row here, and among the
/// HUD's <c>RewardTargets</c> the place that it flies to.
/// </summary>
/// <param name="Term">Its name.</param>
/// <param name="Icon">Items have none: each shows its own.</param>
public sealed record RewardKind(QuestReward Type, string Term = "", string? Icon = null)
{
    // In the order in which a quest lists its rewards; items come before the resources.
    private static readonly RewardKind[] All =
    [
        new(QuestReward.Power, "Power", "power_l") { Key = "power", SumIcon = "power_s" },
        new(QuestReward.Experience, "QuestExperience", "xp_l")
        {
            Key = "xp",
            SumIcon = "xp_s",
            Received = amount => Game.Instance.Bonuses.GetRealXp(amount),
            Title = amount => Localization.Get($"{Game.Instance.ExperienceItem}Title", ("POINTS", amount)),
            Description = amount => Localization.Get($"{Game.Instance.ExperienceItem}Description", ("POINTS", amount)),
        },
        new(QuestReward.AlliancePoints, "AlliancePoints", "alliance_points")
        {
            Key = "alliancePoints",
            SumIcon = "alliance_points",
        },
        new(QuestReward.Gold, "Gold", "gold_l") { Key = "gold", Description = _ => Localization.Get("GoldPack") },
        Resource(QuestReward.Food),
        Resource(QuestReward.Stone),
        Resource(QuestReward.Iron),
        Resource(QuestReward.Wood),
        Resource(QuestReward.Silver),
        new(QuestReward.Loyalty, Icon: "localty_s"),
        new(QuestReward.DailyTaskPoints, Icon: "alliance_points"),
        new(QuestReward.Item) { Title = _ => "" },
    ];

    /// <summary>What the server calls it among a quest's rewards; null if no quest gives it.</summary>
    public string? Key { get; private init; }

    /// <summary>The server lists resources apart.</summary>
    public bool IsResource { get; private init; }

    /// <summary>In the sum of several quests' rewards, which leaves out a kind that has none.</summary>
    public string? SumIcon { get; private init; }

    /// <summary>What the player gets now for an amount of it.</summary>
    public Func<int, long> Received { get; private init; } = amount => amount;

    /// <summary>For an amount of it, in the tooltip. Some languages change the name after a number.</summary>
    public Func<string, string> Title { get; private init; } =
        amount => Localization.Get($"{Term}Amount", ("AMOUNT", amount));
    public Func<string, string> Description
    {
        get => field ?? Title;
        private init;
    }

    public static RewardKind Of(QuestReward type) => All.First(kind => kind.Type == type);

    /// <summary>The counted kinds that quests give: these first, then the others.</summary>
    public static IEnumerable<RewardKind> Given(params QuestReward[] first) =>
        first.Select(Of).Union(All.Where(kind => kind.Key != null));

    private static RewardKind Resource(QuestReward type)
    {
        var (key, term) = ($"{type}".ToLowerInvariant(), $"{type}Resource");
        return new(type, term, $"{key}_l")
        {
            Key = key,
            IsResource = true,
            SumIcon = $"{key}_s",
            Description = amount =>
                Localization.Get(
                    "ItemsResourceDescription",
                    ("AMOUNT", amount),
                    ("RESOURCE", Localization.Get(term).InSentence())
                ),
        };
    }
}
