/*
 * Builds the Fighter that stands for a player's troops in battle. Of takes the arena's version or
 * the ordinary one with its commander's bonuses; AtHome and AsGuest then put the castle's walls on
 * top through Behind. Bonuses pile up in the fighter's own dictionary, so each source must be
 * applied just once. Reward gives the leader his experience, of which there is none in the arena.
 */
using Zund.LocalServer.Battles;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Royale;

namespace Zund.LocalServer.Marches;

/// <summary>A player's troops as they go into battle under a leader.</summary>
public static class Fighters
{
    /// <summary>
    /// Each trap bonus is added to the troop bonus beside it: 0.1 of TrapAttack becomes 0.1 more
    /// TroopAttack.
    /// </summary>
    private static readonly (BonusType Trap, BonusType Raises)[] Traps =
    [
        (BonusType.TrapAttack, BonusType.TroopAttack),
        (BonusType.TrapBuilding, BonusType.TroopDefense),
    ];

    public static Fighter Of(Player player, TroopSet troops, Leader? leader)
    {
        // Returns early, so the beds and commander bonuses below are not applied to an arena
        // fighter.
        if (player.IsInArena())
            return player.ArenaFighter(troops, leader);
        var fighter = Fighter.Of(player, troops, leader);
        // Beds already spoken for are taken off, but never below zero: 100 beds with 120 wounded
        // to come leave 0.
        fighter = fighter with { Beds = Math.Max(0, fighter.Beds - Fighting.WoundedToCome(player)) };
        // A leader without a commander id, or no leader, finds no commander and adds nothing.
        var commander = player.Get<Commanders>().Recruited.Find(commander => commander.Id == leader?.CommanderId);
        Strengthen(fighter, commander?.Bonuses().Where(bonus => CombatBonuses.All.Contains(bonus.Key)) ?? []);
        return fighter;
    }

    /// <summary>A castle's own troops, under the best leader who is at home.</summary>
    public static Fighter AtHome(Player player) =>
        Of(player, player.TroopsInCastle(), LeaderAtHome(player)).Behind(WallsOf(player));

    /// <summary>An ally's troops in a player's castle, whose walls and traps guard them too.</summary>
    public static Fighter AsGuest(Expedition guest, Player host) => guest.AsFighter().Behind(WallsOf(host));

    /// <summary>Gives a leader experience, and says what it came to.</summary>
    public static long Reward(Player player, Leader? leader, long xp) =>
        leader switch
        {
            _ when leader is null || player.IsInArena() => 0,
            { CommanderId: { } id } => player.GrantCommanderXp(id, xp),
            _ => player.GrantXp(xp),
        };

    /// <summary>
    /// False also for a research that the table lacks or that gives no bonus.
    /// </summary>
    internal static bool CountsInBattle(ResearchType research) =>
        ResearchTable.Instance.Types.GetValueOrDefault(research)?.Bonus is { } bonus
        && CombatBonuses.All.Contains(bonus);

    /// <summary>What the walls, the watchtower and the traps of a castle give to its defenders.</summary>
    private static List<KeyValuePair<BonusType, float>> WallsOf(Player player)
    {
        // In the arena the bonuses come from there, and the town's own home bonuses are left out.
        var isInArena = player.IsInArena();
        var bonuses = isInArena ? player.ArenaBonuses(withLord: true) : player.EffectiveBonuses();
        // One type may come up twice, from a trap and from the town; Strengthen adds both.
        return
        [
            .. from trap in Traps
            where bonuses.ContainsKey(trap.Trap)
            select KeyValuePair.Create(trap.Raises, bonuses[trap.Trap]),
            .. from bonus in isInArena ? [] : player.Get<Town>().BonusesAtHome()
            select KeyValuePair.Create(bonus.Key, (float)bonus.Value),
        ];
    }

    /// <summary>
    /// Changes the fighter it is given and returns the same one, for chaining.
    /// </summary>
    private static Fighter Behind(this Fighter fighter, List<KeyValuePair<BonusType, float>> walls)
    {
        Strengthen(fighter, walls);
        return fighter;
    }

    private static void Strengthen(Fighter fighter, IEnumerable<KeyValuePair<BonusType, float>> bonuses)
    {
        // Adds to what is there, and a missing type counts as 0: 0.2 and 0.1 make 0.3.
        foreach (var (type, value) in bonuses)
            fighter.Bonuses[type] = fighter.Bonuses.GetValueOrDefault(type) + value;
    }

    private static Leader? LeaderAtHome(Player player)
    {
        // Here the lord himself leads, without a commander id, so Reward pays the player and not a
        // commander.
        if (!player.IsLedByCommanders())
            return player.LordIsHome() ? new(player.LordLevel()) : null;
        var best = player
            .Get<Commanders>()
            .Recruited.Where(commander => commander.Status == Expedition.Resting)
            .MaxBy(commander => commander.Level);
        // With every commander away, the troops fight without a leader.
        return best is null ? null : new(best.Level, best.Id);
    }
}
