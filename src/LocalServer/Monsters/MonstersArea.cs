using Zund.LocalServer.City;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Monsters;

/// <summary>The monsters that roam the land, the search that calls one up, and the lords' hunts.</summary>
public sealed class MonstersArea : Area
{
    /// <summary>The client's search takes no monster that is farther from the castle.</summary>
    private const int SearchReach = 4;

    /// <summary>A lord hunts only what he outnumbers by this much.</summary>
    private const int LordsOdds = 3;

    private static MonsterTable Table => MonsterTable.Instance;

    public override void Register(Registry on)
    {
        on.Route("map.mapHandler.getMonster", Summon);
        on.Errand(MarchType.AttackMonster, SiteKind.Monster, new Hunt());
        on.LordDeed("hunt", every: TimeSpan.FromSeconds(50), Lords.Neighbours, GoHunting);
    }

    public override void Configure(JsonObject config) =>
        config.Merge(
            new
            {
                monsterStaminaCost = Table.Stamina,
                monsters = Enumerable.Range(1, MonsterTable.MaxLevel).ToDictionary(level => level, Describe),
            }
        );

    // The client's gate on monsters' levels stays shut until it has heard of one.
    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(
            new
            {
                killedMonsterLevel = player.Find<HuntingRecord>()?.HighestLevel ?? 0,
                monsterMaxSpawningLevel = Table.SearchMaxLevel,
            }
        );

    private static object Describe(int level) =>
        new
        {
            Table.BandOf(level).Type,
            troops = Table.TroopsOf(level),
            rewards = Table.BandOf(level).Drops.Keys,
        };

    private static void Summon(Request request)
    {
        var (world, level) = (request.World, request.Int("level", min: 1, max: Table.SearchMaxLevel));
        var castle = world.Summary(request.PlayerId).Castle;
        Require(castle.KingdomId != Kingdom.Arena.Id);
        if (world.Land.Near(castle, SearchReach).Any(site => site.Kind == SiteKind.Monster && site.Level == level))
            return;
        // Only on land that bears nothing by itself: the client would not notice one monster taking another's place.
        var places = castle
            .Around(SearchReach)
            .Where(tile => tile.DistanceTo(castle) > 2 && world.Land.IsFree(tile) && world.Loop.Nature.IsBare(tile))
            .ToList();
        Require(places.Count > 0, "ServerPlaceTaken");
        world.Land.Put(
            new Site(places[world.Random.Next(places.Count)], SiteKind.Monster, level),
            TimeSpan.FromMinutes(Table.SummonedMinutes)
        );
    }

    /// <summary>Where the human is looking, but not at his gates, and never what somebody is after already.</summary>
    private static void GoHunting(Player lord, Player human)
    {
        var (world, home) = (lord.World, lord.Get<Army>().Home);
        if (home.Total == 0)
            return;
        var (troop, amount) = home.Groups.MaxBy(group => group.Troop.Power * group.Amount);
        var size = Math.Min(amount, lord.Get<Town>().Total(BuildingType.Castle, BuildingStat.MarchCapacity));
        var claimed = world.AllMarches().Select(march => march.Target).ToHashSet();
        var quarry = (
            from id in world.Followed(human.Id, Topic.Cells)
            from site in world.Land.In(Cell.FromId(id))
            where site.Kind == SiteKind.Monster && !claimed.Contains(site.Tile)
            where site.Tile.DistanceTo(human.Profile.Castle) > LandTable.Instance.StartReach
            where Table.TroopsOf(site.Level).Power * LordsOdds <= troop.Power * size
            select site
        ).MinBy(site => site.Tile.DistanceTo(lord.Profile.Castle));
        if (quarry is null)
            return;
        TroopSet hunters = [];
        hunters.Add(troop, Math.Min(size, Table.Size.At(quarry.Level) * 2 * LordsOdds));
        lord.SendMarch(MarchType.AttackMonster, quarry.Tile, hunters);
    }
}
