using Zund.LocalServer.Battles;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Royale;

namespace Zund.LocalServer.Marches;

/// <summary>A player's troops as they go into battle under a leader.</summary>
public static class Fighters
{
    private static readonly (BonusType Trap, BonusType Raises)[] Traps =
    [
        (BonusType.TrapAttack, BonusType.TroopAttack),
        (BonusType.TrapBuilding, BonusType.TroopDefense),
    ];

    public static Fighter Of(Player player, TroopSet troops, Leader? leader)
    {
        if (player.IsInArena())
            return player.ArenaFighter(troops, leader);
        var fighter = Fighter.Of(player, troops, leader);
        fighter = fighter with { Beds = Math.Max(0, fighter.Beds - Fighting.WoundedToCome(player)) };
        var commander = player.Get<Commanders>().Recruited.Find(commander => commander.Id == leader?.CommanderId);
        foreach (var (type, value) in commander?.Bonuses().Where(bonus => CombatBonuses.All.Contains(bonus.Key)) ?? [])
            fighter.Bonuses[type] = fighter.Bonuses.GetValueOrDefault(type) + value;
        return fighter;
    }

    /// <summary>A castle's own troops, under the best leader who is at home, and behind its traps.</summary>
    public static Fighter AtHome(Player player)
    {
        var fighter = Of(player, player.TroopsInCastle(), LeaderAtHome(player));
        if (player.IsInArena())
            return fighter;
        var bonuses = player.EffectiveBonuses();
        foreach (var (trap, type) in Traps)
            if (bonuses.GetValueOrDefault(trap) is > 0 and var value)
                fighter.Bonuses[type] = fighter.Bonuses.GetValueOrDefault(type) + value;
        return fighter;
    }

    /// <summary>Gives a leader experience, and says what it came to.</summary>
    public static long Reward(Player player, Leader? leader, long xp) =>
        leader switch
        {
            _ when leader is null || player.IsInArena() => 0,
            { CommanderId: { } id } => player.GrantCommanderXp(id, xp),
            _ => player.GrantXp(xp),
        };

    internal static bool CountsInBattle(ResearchType research) =>
        ResearchTable.Instance.Types.GetValueOrDefault(research)?.Bonus is { } bonus
        && CombatBonuses.All.Contains(bonus);

    private static Leader? LeaderAtHome(Player player)
    {
        if (!player.IsLedByCommanders())
            return player.LordIsHome() ? new(player.LordLevel()) : null;
        var best = player
            .Get<Commanders>()
            .Recruited.Where(commander => commander.Status == Expedition.Resting)
            .MaxBy(commander => commander.Level);
        return best is null ? null : new(best.Level, best.Id);
    }
}
