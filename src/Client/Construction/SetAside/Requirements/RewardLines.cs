/*
 * Turns an upgrade plan into icon-and-text pairs for the benefits list. Of joins four sources in a
 * fixed order: storage capacities, rewards, bonuses and the benefits LevelGains works out. Reward
 * words the single reward keys and BonusName the bonus keys, both falling back to a name made from
 * the key. UIBuildingRequirements.ShowRewards makes one row of each pair.
 */
namespace tovo.Construction;

/// <summary>What a level brings, in the requirements window's own words: an icon and a line for each thing.</summary>
internal static class RewardLines
{
    /// <summary>
    /// Bonus keys with a term of their own. Both debuff keys share one term, and a key not listed
    /// here is named by Utils.NameOfKey.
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
    /// A table without an entry for this kind, type and level may give null, which counts as empty.
    /// The collection expression builds the full list at once, so the tables are read during the
    /// call and not while the caller iterates.
    /// </summary>
    public static IEnumerable<(string Icon, string Text)> Of(UpgradePlan plan) =>
        [
            .. from capacity in Tables.GetResourcesRewards(plan.Kind, plan.Type, plan.Level) ?? []
            select (
                ResourcesTypes.IconOf(capacity.Key),
                Localization.Fact("IncreasedCapacity", Utils.FormatNumber(capacity.Value))
            ),
            .. from reward in Tables.GetRewards(plan.Kind, plan.Type, plan.Level) ?? []
            where reward.Key != "xp" || Game.Instance.CanLeadersRise
            select Reward(reward.Key, reward.Value),
            .. from bonus in Tables.GetBonuses(plan.Kind, plan.Type, plan.Level) ?? []
            select (
                LevelGains.BonusIcons.GetValueOrDefault(bonus.Key, Avatar),
                Localization.Pair(BonusName(bonus.Key), Utils.WithPercent($"{bonus.Value}"))
            ),
            .. new LevelGains(plan).Benefits.Select(benefit =>
                (benefit.Icon, Localization.Pair(benefit.Name, benefit.Gain))
            ),
        ];

    /// <summary>
    /// The caller has already dropped "xp" when leaders cannot rise. Large amounts use the
    /// formatted number, while march capacity, alliance help and the tax rates show the plain
    /// value. A kingTaxReduction of 5 becomes "-" plus the percent text of 5; a taxReduction of 5
    /// gets no minus. For "xp" the fraction is cut off before GetRealXp, so 10.9 goes in as 10. Any
    /// other key is shown under its own name, with the gold icon for "collectionLimit" and the
    /// avatar for the rest.
    /// </summary>
    private static (string Icon, string Text) Reward(string key, float value)
    {
        var number = Utils.FormatNumber(value);
        return key switch
        {
            "reinforceCapacity" => ("reinforce_icon", Localization.Fact("ReinforceCapacity", number)),
            "xp" => (
                "xp_l",
                Localization.Pair(
                    Game.Instance.ExperienceName,
                    Utils.FormatNumber(Game.Instance.Bonuses.GetRealXp((long)value))
                )
            ),
            "resourceHelpCapacity" => (Avatar, Localization.Fact("ResourceHelpCapacity", number)),
            "rallyCapacity" => ("rally_icon", Localization.Fact("RallyCapacity", number)),
            "extraMarchCapacity" => ("marchSizeBooster", Localization.Fact("ExtraMarchCapacity", $"{value}")),
            "allianceHelp" => ("alliance_help_all", Localization.Fact("HelpAllTitleWindow", $"{value}")),
            "kingTaxReduction" => (Avatar, Localization.Fact("KingTax", "-" + Utils.WithPercent($"{value}"))),
            "taxReduction" => (Avatar, Localization.Fact("TaxReduction", Utils.WithPercent($"{value}"))),
            "power" => ("power_l", Localization.Fact("Power", number)),
            _ => (key == "collectionLimit" ? "gold_l" : Avatar, Localization.Pair(Utils.NameOfKey(key), number)),
        };
    }

    private static string BonusName(string key) =>
        BonusTerms.TryGetValue(key, out var term) ? Localization.Get(term) : Utils.NameOfKey(key);
}
