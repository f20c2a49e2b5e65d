/*
 * Turns a VIP level into rows of translated name and amount, in the order in which they are shown:
 * the points still missing if the player is below the level, then the granted privileges, then the
 * bonuses. Of is an iterator, so nothing is looked up until the caller enumerates it.
 */
using static tovo.Boosts.BonusType;

namespace tovo.Store;

/// <summary>The rows that the VIP window lists for a level.</summary>
public static class VipBenefits
{
    private const string Highlight = "[CDEB8B]";

    /// <summary>
    /// The order here is the order of the rows, and a bonus type that isn't in this table gets no
    /// row even if the level has it.
    /// </summary>
    private static readonly (BonusType Type, string Term)[] ListedBonuses =
    [
        (TROOP_DEFENSE, "HeroSkillTroopDefense"),
        (TROOP_HEALTH, "HeroSkillTroopHealth"),
        (TROOP_ATTACK, "HeroSkillTroopAttack"),
        (MARCH_SPEED, "ResearchMarchSpeed"),
        (TROOP_ATTACK_DEBUFF, "ResearchTroopAttackDebuff"),
        (TROOP_HEALTH_DEBUFF, "ResearchTroopHealthDebuff"),
        (TROOP_DEFENSE_DEBUFF, "ResearchTroopDefenseDebuff"),
        (FOOD_PRODUCTION, "FoodProduction"),
        (STONE_PRODUCTION, "StoneProduction"),
        (IRON_PRODUCTION, "IronProduction"),
        (WOOD_PRODUCTION, "WoodProduction"),
        (SILVER_PRODUCTION, "SilverProduction"),
    ];

    public static IEnumerable<(string Name, string Amount)> Of(uint level, VIPState player)
    {
        // Throws for a level without a definition, at the first step of the enumeration and not at
        // the call.
        var benefits = Game.VIPLevels[level];
        if (player.Level < level)
        {
            // At level 2 with 50 points, looking at level 4, where levels 3 and 4 cost 100 and
            // 200, the player lacks 100 + 200 - 50 = 250.
            var missing =
                Game.VIPLevels.Where(step => step.Key > player.Level && step.Key <= level)
                    .Sum(step => step.Value.PointsNedeed) - player.Points;
            yield return (
                Highlight + Localization.Get("VipBenefitsNotEnoughPoints"),
                Highlight + Utils.FormatNumber(missing)
            );
        }
        foreach (var (_, term, amount) in Privileges(benefits).Where(privilege => privilege.IsGranted))
            yield return (Localization.Get(term), amount);
        foreach (var (type, term) in ListedBonuses)
            if (benefits.Bonuses.TryGetValue((uint)type, out var percent))
                yield return (Localization.Get(term), Utils.WithPercent(percent));
    }

    /// <summary>
    /// Returns granted and withheld privileges alike and leaves the filtering to Of. Plain flags
    /// have an empty amount; for the numeric ones, 0 means not granted.
    /// </summary>
    private static (bool IsGranted, string Term, string Amount)[] Privileges(VipLevel level) =>
        [
            (level.AutoCompleteAllianceQuests, "BuffAutocompleteAllianceQuests", ""),
            (level.AutoCompleteDailyQuests, "BuffAutocompleteDailyQuests", ""),
            (level.AutoCompleteVipQuests, "BuffAutocompleteVipQuests", ""),
            (level.AllianceQuestsBonus != 0, "BuffAllianceQuestsBonus", $"+ {level.AllianceQuestsBonus}"),
            (level.DailyQuestsBonus != 0, "BuffDailyQuestsBonus", $"+ {level.DailyQuestsBonus}"),
            (level.CollectAllGifts, "BuffCollectAllGifts", ""),
            (level.VipQuestsBonus != 0, "BuffVipQuestssBonus", $"+ {level.VipQuestsBonus}"),
            (level.Builder != 0, "VipBenefitsSecondBuilder", ""),
        ];
}
