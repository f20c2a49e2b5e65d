/*
 * Builds one icon and one line of text for each thing that a level brings, giving the increase
 * without the present value that LevelGains adds. Of reads the tables for the planned level in a
 * fixed order: resources, rewards, bonuses, then the benefits, which it takes from LevelGains.
 * Where a key has no term or icon of its own, its name comes from the key and its icon is the
 * player's avatar.
 */
namespace tovo.Construction;

/// <summary>What a level brings, in the requirements window's own words: an icon and a line for each thing.</summary>
internal static class RewardLines
{
    /// <summary>
    /// The two debuffs share a term, so only their icons tell them apart. A key that is not listed,
    /// such as troopDefenseInDefense, is named by BonusName from the key.
    /// </summary>
    private static readonly Dictionary<string, string> BonusTerms = new()
    {
        ["researchSpeed"] = "ResearchSpeedBonus",
        ["trainingSpeed"] = "ResearchTrainingSpeed",
        ["troopAttackDebuff"] = "WatchTowerMoreInforRightColumnHeader",
        ["troopDefense"] = "ResearchTroopDefense",
        ["tradeMarchSpeed"] = "TradeHouseRightColumnHeader",
        ["troopHealth"] = "ResearchTroopHealth",
        ["troopAttack"] = "ResearchTroopAttack",
        ["troopDefenseDebuff"] = "WatchTowerMoreInforRightColumnHeader",
    };

    private static Requirements Tables => Game.Instance.Requirements;
    private static string Avatar => Game.Instance.User.GetAvatarIcon();

    /// <summary>
    /// The list is filled before it is returned, and a null table result adds no lines.
    /// </summary>
    public static IEnumerable<(string Icon, string Text)> Of(UpgradePlan plan) =>
        [
            .. from capacity in Tables.GetResourcesRewards(plan.Kind, plan.Type, plan.Level) ?? []
            select (ResourcesTypes.IconOf(capacity.Key), Line("IncreasedCapacity", Utils.FormatNumber(capacity.Value))),
            .. from reward in Tables.GetRewards(plan.Kind, plan.Type, plan.Level) ?? []
            select Reward(reward.Key, reward.Value),
            .. from bonus in Tables.GetBonuses(plan.Kind, plan.Type, plan.Level) ?? []
            select (
                LevelGains.BonusIcons.GetValueOrDefault(bonus.Key, Avatar),
                $"{BonusName(bonus.Key)}{Localization.Colon}{bonus.Value}%"
            ),
            .. new LevelGains(plan).Benefits.Select(benefit =>
                (benefit.Icon, $"{benefit.Name}{Localization.Colon}{benefit.Gain}")
            ),
        ];

    /// <summary>
    /// Tax cuts are written without a minus, so a reduction of 2 reads 2%. Arms that use value in
    /// place of number skip FormatNumber.
    /// </summary>
    private static (string Icon, string Text) Reward(string key, float value)
    {
        var number = Utils.FormatNumber(value);
        return key switch
        {
            "reinforceCapacity" => ("reinforce_icon", Line("ReinforceCapacity", number)),
            "xp" => (
                "xp_l",
                $"{Game.Instance.ExperienceName}{Localization.Colon}{Utils.FormatNumber(LevelGains.WithLordXpBoost((long)value))}"
            ),
            "resourceHelpCapacity" => (Avatar, Line("ResourceHelpCapacity", number)),
            "rallyCapacity" => ("rally_icon", Line("RallyCapacity", number)),
            "extraMarchCapacity" => ("marchSizeBooster", Line("ExtraMarchCapacity", $"{value}")),
            "allianceHelp" => ("alliance_help_all", Line("HelpAllTitleWindow", $"{value}")),
            "kingTaxReduction" => (Avatar, Line("KingTax", $"{value}%")),
            "taxReduction" => (Avatar, Line("TaxReduction", $"{value}%")),
            "power" => ("power_l", $"{Localization.Get("Power")} : {number}"),
            _ => (key == "collectionLimit" ? "gold_l" : Avatar, $"{Utils.NameOfKey(key)}{Localization.Colon}{number}"),
        };
    }

    /// <summary>
    /// The value goes in as it is, so a caller adds any percent sign first.
    /// </summary>
    private static string Line(string term, string value) => $"{Localization.Get(term)}{Localization.Colon}{value}";

    private static string BonusName(string key) =>
        BonusTerms.TryGetValue(key, out var term) ? Localization.Get(term) : Utils.NameOfKey(key);
}
