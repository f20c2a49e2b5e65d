/*
 * Turns an upgrade plan into display rows, each with a localized name, an increase, a present
 * value and an icon. Increases are looked up for plan.Level and most present values for
 * plan.CurrentLevel. All joins five independent sequences, and nothing is cached, so each read
 * queries the tables again. Building and research ids share plan.Type, so code that is meant for
 * one of them checks plan.IsResearch before it uses the number.
 */
using static tovo.City.ResearchTypes.Type;

namespace tovo.Construction;

/// <summary>One thing that a level brings: its name, the increase, and the value that it is added to.</summary>
public sealed record LevelGain(string Name, string Gain, string Current, string Icon);

/// <summary>Words what a level brings.</summary>
public sealed class LevelGains(UpgradePlan plan)
{
    /// <summary>
    /// RewardLines reads this table too. In both classes a key that is missing here gets the
    /// player's avatar as its icon.
    /// </summary>
    internal static readonly Dictionary<string, string> BonusIcons = new()
    {
        ["researchSpeed"] = "researchSpeedBooster",
        ["trainingSpeed"] = "trainingSpeedBooster",
        ["tradeMarchSpeed"] = "marchSpeedBooster",
        ["troopAttack"] = "troopAttackBooster",
        ["troopDefense"] = "troopDefenseBooster",
        ["troopDefenseInDefense"] = "troopDefenseBooster",
        ["troopHealth"] = "troopHealthBooster",
        ["troopAttackDebuff"] = "troopAttackDebuffBooster",
        ["troopAttackDebuffInDefense"] = "troopAttackDebuffBooster",
        ["troopDefenseDebuff"] = "troopDefenseDebuffBooster",
    };

    /// <summary>What the storehouse keeps safe, by resource.</summary>
    public IEnumerable<LevelGain> ResourceRewards =>
        from reward in Tables.GetResourcesRewards(plan.Kind, plan.Type, plan.Level) ?? []
        select new LevelGain(
            Localization.Fact("VaultProtectedResources", ResourcesTypes.names[reward.Key]),
            Utils.FormatNumberKilo(reward.Value),
            Utils.FormatNumberKilo(Buildings.GetVaultCapacity(reward.Key, plan.CurrentLevel)),
            ResourcesTypes.IconOf(reward.Key)
        );

    /// <summary>
    /// A null table result counts as no rewards. The xp row is left out while leaders cannot rise.
    /// </summary>
    public IEnumerable<LevelGain> Rewards =>
        from reward in Tables.GetRewards(plan.Kind, plan.Type, plan.Level) ?? []
        where reward.Key != "xp" || Game.Instance.CanLeadersRise
        select Reward(reward.Key, reward.Value);

    /// <summary>
    /// A research is mapped to NONE first, or one whose number equals that of the barracks or
    /// hospital would get a capacity row.
    /// </summary>
    public IEnumerable<LevelGain> Capacity =>
        (plan.IsResearch ? BuildingsTypes.NONE : plan.Type) switch
        {
            BuildingsTypes.BARRACKS => [CapacityGain("TrainCapacity", "train_icon")],
            BuildingsTypes.HOSPITAL => [CapacityGain("HealCapacity", "heal_icon")],
            _ => [],
        };

    /// <summary>
    /// The gain is the bonus listed for the planned level, while the present value is a total at
    /// the current level. A research total is found by research type alone, a building total by
    /// bonus key as well.
    /// </summary>
    public IEnumerable<LevelGain> BonusGains =>
        from bonus in Tables.GetBonuses(plan.Kind, plan.Type, plan.Level) ?? []
        let total = plan.IsResearch
            ? Researches.GetTotalBonus(plan.Type, plan.CurrentLevel)
            : Buildings.GetTotalBonusesValue(bonus.Key, plan.CurrentLevel, plan.Type)
        select new LevelGain(
            Bonuses.GetBonusLocalizedName(bonus.Key),
            Utils.WithPercent($"{bonus.Value}"),
            Utils.WithPercent(Number(total)),
            plan.IsResearch ? ResearchTypes.stringId[plan.Type] : BonusIcons.GetValueOrDefault(bonus.Key, OtherIcon)
        );

    /// <summary>
    /// Gives one row at most. The term is checked first, so a building's type never reaches
    /// GetBenefits as a research number, and a gain of 0 gives no row.
    /// </summary>
    public IEnumerable<LevelGain> Benefits =>
        BenefitTerm() is { } term && Researches.GetBenefits(plan.Type, plan.Level) is not 0 and var gain
            ?
            [
                Counted(
                    term,
                    gain,
                    Researches.GetTotalBenefits(plan.Type, plan.CurrentLevel),
                    ResearchTypes.stringId[plan.Type]
                ),
            ]
            : [];

    /// <summary>
    /// The spreads run all five queries at once, so the result is a snapshot, and their order is
    /// the order of the rows on screen.
    /// </summary>
    public IEnumerable<LevelGain> All => [.. ResourceRewards, .. Rewards, .. Capacity, .. BonusGains, .. Benefits];

    private static Requirements Tables => Game.Instance.Requirements;
    private static ConstructRequirements Buildings => Tables.ConstructionRequirements;
    private static ResearchRequirements Researches => Tables.ResearchRequirements;
    private static string OtherIcon => Game.Instance.User.GetAvatarIcon();

    private static string Number(long value) => Utils.FormatNumber(value);

    /// <summary>
    /// The gain carries no sign, because UIBuildingRewardItem adds the plus: a gain of 5 on 20
    /// reads 20 +5.
    /// </summary>
    private static LevelGain Counted(string term, float gain, long current, string icon) =>
        new(Localization.Get(term), Utils.FormatNumber(gain), Number(current), icon);

    /// <summary>
    /// For values that fall. The leading minus also tells UIBuildingRewardItem to add no plus, so a
    /// cut of 2 shows as -2 and not as +2.
    /// </summary>
    private static LevelGain Lowered(string term, float by, float current, string icon) =>
        new(
            Localization.Get(term),
            $"-{Utils.WithPercent(Utils.FormatNumber(by))}",
            Utils.WithPercent(Utils.FormatNumber(current)),
            icon
        );

    /// <summary>
    /// Pairs a reward key with the getter for its present value, as each kind has its own. Power is
    /// set against the player's whole power instead of a building figure. The xp gain goes through
    /// GetRealXp and has no present value. A key without an arm takes its name from the key itself
    /// and the icon of the resource that the building produces, or else the avatar.
    /// </summary>
    private LevelGain Reward(string key, float value)
    {
        var level = plan.CurrentLevel;
        return key switch
        {
            "reinforceCapacity" => Counted(
                "ReinforceCapacity",
                value,
                Buildings.GetEmbassyReinforceCapacity(level),
                "reinforce_icon"
            ),
            "resourceHelpCapacity" => Counted(
                "ResourceHelpCapacity",
                value,
                Buildings.GetResourceHelpCapacity(level),
                "action_send"
            ),
            "marchesCapacity" => Counted("TotalMarches", value, Buildings.GetActiveMarchesCapacity(level), "marchSlot"),
            "rallyCapacity" => Counted(
                "RallyCapacity",
                value,
                Buildings.GetHallOfWarRallyCapacity(level),
                "rally_icon"
            ),
            "extraMarchCapacity" => Counted(
                "ExtraMarchCapacity",
                value,
                Buildings.GetMarchCapacity(level),
                "marchSizeBooster"
            ),
            "allianceHelp" => Counted("HelpAllTitleWindow", value, Buildings.GetMaxAllianceHelp(level), "help_icon"),
            "power" => Counted("Power", (long)value, (long)Game.Instance.User.Power, "icon_power"),
            "kingTaxReduction" => Lowered("KingTax", value, Buildings.GetKingTax(level), "icon_crown"),
            "taxReduction" => Lowered("TradeTax", value, Buildings.GetTradeTax(level), "icon_coin_silver"),
            "xp" => new(Game.Instance.ExperienceName, Number(Game.Instance.Bonuses.GetRealXp((long)value)), "", "xp_l"),
            "collectionLimit" => Unnamed(Number(Buildings.GetTotalCollectionLimit(level)), "gold_l"),
            _ => Unnamed(
                "",
                plan.Building is { IsResourceType: true } producer
                    ? ResourcesTypes.IconOf(producer.ResourceType)
                    : OtherIcon
            ),
        };

        // Serves keys that have no localized term here, so the name is made from the key.
        LevelGain Unnamed(string current, string icon) =>
            new(Utils.NameOfKey(key), Utils.FormatNumber(value), current, icon);
    }

    /// <summary>
    /// The table gives whole capacities, so the gain is a difference: 200 now and 260 at the
    /// planned level give 60 on top of 200. Equal levels give 0, and the row still appears.
    /// </summary>
    private LevelGain CapacityGain(string term, string icon)
    {
        var current = Buildings.GetCapacity(plan.Type, plan.CurrentLevel);
        return Counted(term, Buildings.GetCapacity(plan.Type, plan.Level) - current, current, icon);
    }

    /// <summary>
    /// Null means no benefit row. Buildings become None before the switch and so end there, as does
    /// a research that is not listed; a research with a new benefit needs an arm here to be shown.
    /// </summary>
    private string? BenefitTerm() =>
        (plan.IsResearch ? (ResearchTypes.Type)plan.Type : None) switch
        {
            Combat_AdvancedVault => "ResearchAdvancedVaultBonus",
            Combat_MarchSlot => "ResearchMarchSlotBonus",
            Combat_EquipmentSlot => "ResearchEquipmentSlotBonus",
            Combat_EquipmentSkillPreset => "ResearchEquipmentSkillPresetBonus",
            Combat_MarchPreset => "ResearchMarchPresetBonus",
            Combat_WonderRallyCapacity => "ResearchWonderRallyCapacityBonus",
            Combat_AttackRallyCapacity => "ResearchAttackRallyCapacityBonus",
            _ => null,
        };
}
