/*
 * Plays a random war among six castles and takes a census of soldiers, wood and gold after each
 * turn. The constructor fixes the players, plants three fields and weakens one lord before the
 * first count. GiveOrder then draws a player's request, while the Registrar notes deaths and
 * withheld wood in a Losses record, so that Count can add them back and the totals stay equal.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Tests;

/// <summary>Six castles give orders at random, and after each one everything must be accounted for.</summary>
public sealed class WarCensusTests : IDisposable
{
    /// <summary>
    /// The wood sent with an order. The Registrar works out the tax from the same number, so the
    /// two must agree.
    /// </summary>
    private const int Caravan = 1000;
    private const int RecallItem = 510;
    private const int SpeedUpItem = 142;
    private static readonly string[] Rivals = ["Aldric", "Brenna", "Corwin", "Morgause", "Varek"];

    private readonly TestGame _game = new(Seed.Midgame, WorldSize.Few, null, new Registrar());
    private readonly List<int> _players;
    private readonly List<Tile> _fields;

    /// <summary>
    /// All this must happen before the test takes its first census, as planting fields and giving
    /// wood change the totals.
    /// </summary>
    public WarCensusTests()
    {
        _players = [_game.With(player => player.Id), .. Rivals.Select(name => _game.Lord(name).Id)];
        _fields = _game.With(PlantFields);
        _game.Lord("Aldric").With(MakeRichAndWeak);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A fixed seed repeats the same draws, so a failure can be played again.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void No_soldier_and_no_goods_are_made_or_lost(int seed)
    {
        var (dice, census) = (new Random(seed), _game.With(Count));
        for (var turn = 0; turn < 250; turn++)
        {
            // Many random orders break a rule and are refused. The count below still runs, so a
            // refused order must not have taken anything either.
            try
            {
                _game.With(any => GiveOrder(any.World.GetPlayer(Pick(dice, _players)), dice));
            }
            catch (Refusal) { }
            // A wait of 0 checks the books right after the order, before any time has passed.
            _game.Wait(TimeSpan.FromSeconds(Pick(dice, [0, 1, 3, 10, 25])));
            Assert.Equal(census, _game.With(Count));
        }

        // Long enough for the marches to end, so that only garrisons remain abroad and no rally is
        // left.
        _game.Wait(TimeSpan.FromHours(4));
        Assert.Equal(census, _game.With(Count));
        Assert.All(
            _game.With(any => any.World.AllMarches()),
            march => Assert.Equal(MarchPhase.Garrisoned, march.Phase)
        );
        Assert.Empty(_game.With(any => any.World.PeekAll<Rally>()));
        // Makes sure there was real fighting; without deaths the census would prove little.
        Assert.True(_game.With(any => any.World.Get<Losses>(1).Dead) > 0);
    }

    /// <summary>
    /// An empty list throws, so callers must offer at least one option.
    /// </summary>
    private static T Pick<T>(Random dice, List<T> options) => options[dice.Next(options.Count)];

    /// <summary>
    /// One wood field is large and one small, and the third holds gold. The tiles are returned
    /// rather than the sites, because a tile can still be looked up after its site is gone.
    /// </summary>
    private static List<Tile> PlantFields(Player player)
    {
        var land = player.World.Land;
        var tiles = player.Profile.Castle.Around(12).Where(land.IsFree).Take(3).ToList();
        land.Put(new Site(tiles[0], SiteKind.Field, 3, (int)ResourceType.Wood, 900_000));
        land.Put(new Site(tiles[1], SiteKind.Field, 2, (int)ResourceType.Wood, 5_000));
        land.Put(new Site(tiles[2], SiteKind.Field, 3, Site.GoldField, 40));
        return tiles;
    }

    private static void MakeRichAndWeak(Player lord)
    {
        lord.Get<Army>().Home.Clear();
        lord.Get<Army>().Home.Add(TroopTable.Of(1, TroopType.Ranged), 100);
        lord.Wallet.Add(ResourceType.Wood, 5_000_000);
    }

    private static void UseOnMarch(Player player, int item, long marchId)
    {
        // Handing over the item first means a lack of it cannot stop the order; items are not part
        // of the census.
        player.Get<Inventory>().Give(item, 1);
        player.Ask("city.cityHandler.useItem", new { id = $"{item}", marchId });
    }

    private void GiveOrder(Player player, Random dice)
    {
        // The 0 keeps the list filled for a player without marches, and also yields orders that
        // name no march of his.
        var marchId = Pick(dice, [0, .. player.World.MarchesOf(player.Id).Select(march => march.Id)]);
        // One object carries the fields for all the routes, so any route can be drawn for it.
        var order = Order(player, dice)
            .Merge(
                new
                {
                    entity = "march",
                    entityId = marchId,
                    gatheringId = marchId,
                }
            );
        // startMarch stands three times and so comes up in three of seven draws.
        var route = Pick(dice, ["startMarch", "startMarch", "startMarch", "routeMarch", "goHome", "rally", "item"]);
        if (route == "item")
            UseOnMarch(player, Pick(dice, [RecallItem, SpeedUpItem]), marchId);
        else if (route == "rally")
            player.Ask($"city.cityHandler.{(dice.Next(5) == 0 ? "cancelRally" : "startRally")}", order);
        else
            player.Ask($"city.cityHandler.{route}", order);
    }

    private JsonObject Order(Player player, Random dice)
    {
        var (castle, field) = (player.World.Summary(Pick(dice, _players)).Castle, Pick(dice, _fields));
        // Looks for another player's rally to join and falls back on the player himself when there
        // is none.
        var caller = player.World.PeekAll<Rally>().Find(rally => rally.OwnerId != player.Id)?.OwnerId ?? player.Id;
        var (type, target) = Pick<(MarchType, Tile)>(
            dice,
            [
                (MarchType.Attack, castle),
                (MarchType.Reinforce, castle),
                (MarchType.Trade, castle),
                (MarchType.RallyJoin, player.World.Summary(caller).Castle),
                (MarchType.Gather, field),
                (MarchType.Attack, field),
            ]
        );
        // The target is given under both pairs of names, since the order may go out as a rally or
        // as a march.
        return new JsonObject().Merge(
            new
            {
                type,
                target.X,
                target.Y,
                finishCoordinateX = target.X,
                finishCoordinateY = target.Y,
                minutes = 5,
                troops = player.Detach(count: Pick(dice, [20, 300, 2000])),
                resources = new Dictionary<int, int> { [(int)ResourceType.Wood] = Caravan },
            }
        );
    }

    /// <summary>
    /// Adds up the places where goods and men can be. If 300 march out and 40 die, home falls by
    /// 300 while the marches hold 260 and the dead 40, so the sum stands. Gold has no term for
    /// losses, so none may vanish.
    /// </summary>
    private (long Soldiers, long Wood, long Gold) Count(Player any)
    {
        var world = any.World;
        var (players, marches, losses) = (
            _players.ConvertAll(world.GetPlayer),
            world.AllMarches(),
            world.Get<Losses>(1)
        );
        // A field that is gone gives null and counts as 0. Only the planted fields are counted, as
        // the orders drawn here gather nowhere else.
        long InFields(int type) => _fields.Select(world.Land.At).Sum(site => site?.Type == type ? site.Amount : 0);
        return (
            players.Sum(player => player.Get<Army>().Home.Total + player.Get<Army>().Wounded.Total)
                + marches.Sum(march => march.Troops.Total)
                + losses.Dead,
            players.Sum(player => player.Wallet.Amount(ResourceType.Wood))
                + marches.Sum(march => march.Cargo.GetValueOrDefault(ResourceType.Wood))
                + InFields((int)ResourceType.Wood)
                + losses.Tax,
            players.Sum(player => player.Wallet.Gold) + marches.Sum(march => march.Gold) + InFields(Site.GoldField)
        );
    }

    /// <summary>
    /// The world keeps one under id 1, which both the Registrar and the census use.
    /// </summary>
    private sealed class Losses
    {
        public long Dead { get; set; }
        public long Tax { get; set; }
    }

    private sealed class Registrar : Area
    {
        public override void Register(Registry on)
        {
            // Adds only the Own side's dead, because the census balances only if each dead soldier
            // is counted once.
            on.Event<BattleFought>((player, battle) => player.World.Get<Losses>(1).Dead += battle.Own.Dead.Total);
            // What the caravan set out with less what arrived: 900 delivered of 1000 adds 100.
            on.Event<ResourcesDelivered>(
                (player, trade) => player.World.Get<Losses>(1).Tax += Caravan - trade.Resources[ResourceType.Wood]
            );
        }
    }
}
