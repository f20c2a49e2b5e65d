/*
 * Works out speed, size and load for arena marches from Game's ArenaActiveBoosts and, on request,
 * the hero's arena figures; BonusValues and the alliance's bonuses stay out. The GetArenaBonus
 * methods add up percent points, and the GetArenaReal methods and GetArenaMarchRealSpeed apply
 * them through the shared Factor and Grow.
 */
using static tovo.Boosts.BonusType;

namespace tovo.Boosts;

// In the arena only its own boosts, hero and equipment count.
public sealed partial class Bonuses
{
    /// <summary>
    /// A type without an arena booster gets a null name, which matches no boost, so its sum is 0.
    /// </summary>
    public float GetArenaBoostersValue(BonusType type)
    {
        var name = type switch
        {
            TROOP_LOAD => "troopLoadBooster",
            MARCH_SPEED => "marchSpeedBooster",
            MARCH_SIZE => "marchSizeBooster",
            _ => null,
        };

        // Nothing prunes the arena's list, so ended boosts are still in it.
        return Game
            .Instance.ArenaActiveBoosts.Where(boost => boost.BoosterName == name && !boost.Expired)
            .Sum(boost => boost.BonusValue);
    }

    public float GetArenaBonusValue(BonusType type, bool includeHero) =>
        GetArenaBoostersValue(type)
        + (type == GATHERING_MARCH_SPEED ? Math.Max(0, ArenaHelper.Instance.ArenaGatherMarchSpeedBonus) : 0)
        + (includeHero ? HeroBonuses.ArenaTotal(type) : 0);

    public float GetArenaMarchRealSpeed(float speed, bool includeHero, March.Type marchType)
    {
        // The points are added before they are applied: 20 for gathering and 30 for marching give
        // speed times 1.5, not 1.2 times 1.3.
        var gathering = marchType == March.Type.Gather ? GetArenaBonusValue(GATHERING_MARCH_SPEED, includeHero) : 0;
        return Factor(gathering + GetArenaBonusValue(MARCH_SPEED, includeHero)) * speed;
    }

    public float GetArenaBonusMarchSize(bool includeHero) =>
        GetArenaBoostersValue(MARCH_SIZE) + (includeHero ? HeroBonuses.ArenaEquipment(MARCH_SIZE) : 0);

    public float GetArenaRealMarchSize(uint size, bool includeHero) => Grow(size, GetArenaBonusMarchSize(includeHero));

    public float GetArenaBonusTroopLoad(bool includeHero) =>
        GetArenaBoostersValue(TROOP_LOAD)
        + (includeHero ? HeroBonuses.ArenaSkillGroup(TROOP_LOAD) + HeroBonuses.ArenaEquipment(TROOP_LOAD) : 0);

    public int GetArenaRealTroopLoad(int load, bool includeHero) =>
        (int)Grow(load, GetArenaBonusTroopLoad(includeHero));
}
