using Zund.LocalServer.Battles;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Royale;

/// <summary>What takes the place of a player's own army, lord and bonuses while he is in the arena.</summary>
public static class Contenders
{
    private static ArenaTable Table => ArenaTable.Instance;

    public static bool IsInArena(this Player player) => player.Peek<Contender>() is not null;

    /// <summary>Alive or watching.</summary>
    public static bool IsInMatch(this World world, int playerId) =>
        world.PeekPlayer<Contender>(playerId) is not null || world.PeekPlayer<Spectator>(playerId) is not null;

    /// <summary>The troops that his marches are made of, and that guard his castle.</summary>
    public static TroopSet TroopsInCastle(this Player player) =>
        player.Find<Contender>()?.Troops ?? player.Get<Army>().Home;

    public static int LordLevel(this Player player) =>
        player.IsInArena() ? HeroTable.Instance.Arena.Level : player.Get<Hero>().Level;

    public static bool LordIsHome(this Player player) =>
        (player.IsInArena() ? player.Get<ArenaLord>().Status : player.Get<Hero>().Status) == Expedition.Resting;

    /// <summary>The arena is the lord's, whoever leads at home.</summary>
    public static bool IsLedByCommanders(this Player player) => player.World.CommandersLead() && !player.IsInArena();

    /// <summary>All his arena troops, wherever they are.</summary>
    public static long ArenaStrength(this World world, int playerId) =>
        world.PeekPlayer<Contender>(playerId)!.Troops.Total
        + world.MarchesOf(playerId).Sum(march => march.Troops.Total);

    public static Match MatchOf(this Player contender) =>
        contender.World.Find<Match>(contender.Get<Contender>().MatchId)!;

    public static Dictionary<BonusType, float> ArenaBonuses(this Player player, bool withLord)
    {
        var boosts =
            from boost in player.Get<Contender>().Boosts
            where boost.Value.FinishAt > player.Now
            select KeyValuePair.Create(BoostKind.Named(boost.Key).Bonus, (float)boost.Value.Bonus);
        return boosts
            .Append(new(BonusType.GatheringMarchSpeed, Table.GatherMarchSpeed))
            .Concat(withLord ? LordBonuses(player) : [])
            .AggregateBy(bonus => bonus.Key, 0f, (sum, bonus) => sum + bonus.Value)
            .ToDictionary();
    }

    /// <summary>The arena has no hospital.</summary>
    public static Fighter ArenaFighter(this Player player, TroopSet troops, Leader? leader) =>
        new(player.Id, troops.Copy())
        {
            Leader = leader,
            Bonuses = player
                .ArenaBonuses(withLord: leader is not null)
                .Where(bonus => CombatBonuses.All.Contains(bonus.Key))
                .ToDictionary(),
        };

    // Under commanders the client cannot prepare the arena's lord, so he fights as the rivals do.
    private static IEnumerable<KeyValuePair<BonusType, float>> LordBonuses(Player player) =>
        player.IsLord || player.World.CommandersLead()
            ? Table.Rivals.Bonuses
            : SkillTree.Bonuses(player.Get<ArenaLord>().Skills).Concat(player.Get<ArenaGear>().Bonuses());
}
