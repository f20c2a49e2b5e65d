using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Royale;

/// <summary>The lords in a match: they loot, fall on the weak and flee the lava.</summary>
public sealed class RivalsArea : Area
{
    private const string Turn = "arenaRivals";
    private const double GatherersShare = 0.2;
    private const int LootReach = 12;

    /// <summary>A lord acts on one turn in so many, and is in the mood for a fight on one of those in so many.</summary>
    private const int Idleness = 4;
    private const int Caution = 4;

    /// <summary>He attacks what has at most this share of the troops that he can send. He is no good judge of it.</summary>
    private const double LeastDaring = 0.7;
    private const double MostDaring = 1.2;
    private const double DaringPerStage = 0.07;

    /// <summary>From this stage on, every other attack is at the castle that holds the most troops.</summary>
    private const int Showdown = 3;

    private static ArenaTable Table => ArenaTable.Instance;

    public override void Register(Registry on) =>
        on.WorldTimer(Turn, (world, timer) => TakeTurn(world, world.Peek<Match>(timer.Id)!));

    internal static void Rouse(World world, Match match) =>
        world.Timers.Repeat(Turn, TimeSpan.FromSeconds(5), id: match.Id);

    internal static void Dismiss(World world, Match match) => world.Timers.Cancel(Turn, match.Id);

    internal static TroopSet ChooseTroops(Random random)
    {
        TroopSet troops = [];
        foreach (var type in (TroopType[])[TroopType.Ranged, TroopType.Cavalry])
            troops.Add(TroopTable.Of(ArenaTable.TroopTier, type), random.Next(Table.Troops / 6, Table.Troops * 2 / 5));
        troops.Add(TroopTable.Of(ArenaTable.TroopTier, TroopType.Infantry), Table.Troops - troops.Total);
        return troops;
    }

    /// <summary>With a teleport, if he has one and is in no fight.</summary>
    internal static void FleeIfInDanger(Player lord, Match match)
    {
        var (world, castle, inventory) = (lord.World, lord.Profile.Castle, lord.Get<Inventory>());
        var isFighting =
            Fighting.At(world, castle) is not null || world.MarchesOf(lord.Id).Exists(march => march.FightId != null);
        if (isFighting || match.Next.Contains(castle) || inventory.Count(ArenaTable.Teleport) == 0)
            return;
        if (match.Next.Ground().Where(world.Land.IsFree).ToList() is not { Count: > 0 } places)
            return;
        inventory.Spend(ArenaTable.Teleport);
        CastleDefenceArea.Evict(lord, places[world.Random.Next(places.Count)]);
    }

    private static void TakeTurn(World world, Match match)
    {
        if (!world.LordsAct)
            return;
        foreach (var id in match.Alive.Where(id => world.IsLord(id) && world.Random.Next(Idleness) == 0))
            world.Afterwards(next => Act(next.GetPlayer(id)));
    }

    private static void Act(Player lord)
    {
        if (!lord.IsInArena())
            return;
        var (world, match) = (lord.World, lord.MatchOf());
        var isThreatened = !match.IsInLastStage() && !match.Next.Contains(lord.Profile.Castle);
        var isAtWar = lord.Now > match.CreatedAt.AddSeconds(Table.Rivals.PeaceSeconds);
        if (isThreatened && lord.Now > match.ShrinksAt.AddSeconds(-Table.Rivals.FleeSeconds))
        {
            if (world.MarchesOf(lord.Id).Count == 0)
                FleeIfInDanger(lord, match);
        }
        else if (!(isAtWar && world.Random.Next(Caution) == 0 && Attack(lord, match)))
            Loot(lord);
    }

    private static void Loot(Player lord)
    {
        var (world, castle) = (lord.World, lord.Profile.Castle);
        var taken = world.AllMarches().Select(march => march.Target).ToHashSet();
        var hoard = world
            .Land.Near(castle, LootReach)
            .FirstOrDefault(site => site.Kind == SiteKind.Field && !taken.Contains(site.Tile));
        if (hoard is not null && world.MarchesOf(lord.Id).Count == 0)
            Send(lord, MarchType.Gather, hoard.Tile, GatherersShare * lord.TroopsInCastle().Total);
    }

    private static bool Attack(Player lord, Match match)
    {
        var world = lord.World;
        if (match.Stage >= Showdown && world.Random.Next(2) == 0)
            return ChallengeTheStrongest(world, match);
        var force = Math.Min(lord.TroopsInCastle().Total, Table.MarchCapacity);
        var beatable =
            force * double.Lerp(LeastDaring, MostDaring + DaringPerStage * match.Stage, world.Random.NextDouble());
        var prey = match
            .Alive.Where(id => id != lord.Id)
            .SelectMany(id => TargetsOf(world, id))
            .Where(target => target.Troops <= beatable)
            .OrderBy(target => target.Tile.DistanceTo(lord.Profile.Castle));
        foreach (var (tile, _) in prey.Take(1))
        {
            Send(lord, MarchType.Attack, tile, force);
            return true;
        }
        return false;
    }

    /// <summary>He would win if nobody dared, so the strongest of the lords does, whatever his chances.</summary>
    private static bool ChallengeTheStrongest(World world, Match match)
    {
        var byTroops = match.Alive.OrderByDescending(id => world.PeekPlayer<Contender>(id)!.Troops.Total).ToList();
        if (byTroops.Skip(1).Where(world.IsLord).Select(world.GetPlayer).FirstOrDefault() is not { } challenger)
            return false;
        var force = Math.Min(challenger.TroopsInCastle().Total, Table.MarchCapacity);
        Send(challenger, MarchType.Attack, world.Summary(byTroops[0]).Castle, force);
        return true;
    }

    /// <summary>A castle passes for as strong as its lord, wherever his troops are: who loots invites nobody.</summary>
    private static IEnumerable<(Tile Tile, long Troops)> TargetsOf(World world, int id) =>
        world
            .MarchesOf(id)
            .Where(march => march.IsHolding)
            .Select(march => (march.Target, march.Troops.Total))
            .Append((world.Summary(id).Castle, world.ArenaStrength(id)));

    private static void Send(Player lord, MarchType type, Tile target, double count)
    {
        var home = lord.TroopsInCastle();
        lord.SendMarch(type, target, home.Share(count / home.Total));
    }
}
