/*
 * Plays the map from the client's side: watching cells, lifting fog, helping villages and
 * travelling to another kingdom with a pass. Requests go through the routes, while With prepares
 * or reads the player's state directly, and Wait moves the game's time on. GatherersArea is
 * registered with each game to show that an area can add content to a cell and alter a tile's
 * record. NewsOf links a change to the land with the one push it causes.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using Zund.LocalServer.Map;

namespace Zund.LocalServer.Tests;

public sealed class MapTests : IDisposable
{
    private const string Subscribe = "map.mapHandler.subscribe";
    private const string UseItem = "city.cityHandler.useItem";
    private const string HelpVillage = "map.mapHandler.helpVillage";
    private const int FogItem = 511;
    private const int PassItem = 201;

    private sealed class GatherersArea : Area
    {
        public override void Register(Registry on)
        {
            // Adds a list named "heralds" to a cell that is sent whole.
            on.CellContent("heralds", (view, cell) => [new { view.ViewerId, cell.Id }]);
            // An amount of 7 marks a field as being gathered; with any other amount the record
            // keeps its kind.
            on.TileRecord(
                SiteKind.Field,
                (_, site, record) => record.Kind = site.Amount == 7 ? "gathering" : record.Kind
            );
        }
    }

    private readonly TestGame _game = new(Seed.New, null, new GatherersArea());

    private Tile Castle => _game.With(player => player.Profile.Castle);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_watched_cell_is_sent_whole_and_then_tile_by_tile_until_it_is_left()
    {
        var tile = _game.With(player => player.Profile.Castle.Around(9).First(player.World.Land.IsFree));
        // The id -5 does not make the request fail. The castle's cell stands last, so the last
        // onMap push is the one about it.
        _game.Ask(Subscribe, new { zones = new[] { -5, tile.Cell.Id, Castle.Cell.Id } });
        var home = _game.LastPush("onMap")["zoneSubscribe"]!;
        Assert.Contains(home["castles"]!.AsArray(), castle => (int)castle!["id"]! == (int)_game.Client.User["id"]!);
        Assert.Equal(Castle.Cell.Id, (int)home["heralds"]![0]!["id"]!);
        Assert.NotEqual(0UL, (ulong)home["clearedFogSquares"]!);

        Assert.Equal("resource", NewsOf(land => land.Put(new(tile, SiteKind.Field, 1, 2, 900))));
        Assert.Equal("gathering", NewsOf(land => land.Put(new(tile, SiteKind.Field, 1, 2, 7))));
        // A rune makes the whole cell go out again, where a field or an emptied tile is sent by
        // itself.
        Assert.Equal("zoneSubscribe", NewsOf(land => land.Put(new(tile, SiteKind.Rune, 1, 2))));
        Assert.Equal("emptyTile", NewsOf(land => land.Remove(tile)));

        // The list does not name the watched cells, yet lastUnsubscribe ends the news from them,
        // as the null below shows.
        _game.Ask("map.mapHandler.unSubscribe", new { zones = new[] { 1 }, lastUnsubscribe = true });
        Assert.Null(NewsOf(land => land.Put(new(tile, SiteKind.Fort, 1))));
        _game.Refused(Subscribe, new { zones = Enumerable.Range(0, 65) });
        _game.Refused(Subscribe, new { zones = new[] { "north" } });
    }

    [Fact]
    public void The_fog_item_clears_one_fogged_cell_of_the_own_kingdom()
    {
        var cell = Castle.Offset(40, 0).Cell;
        // Two items are given and one is left at the end, so neither refused use may cost one.
        _game.With(player => player.Get<Inventory>().Counts[FogItem] = 2);

        _game.Refused(UseItem, new { id = FogItem, zoneId = Kingdom.Neighbour.Centre.Cell.Id });
        _game.Ask(UseItem, new { id = FogItem, zoneId = cell.Id });
        Assert.Equal("ServerNoFogThere", _game.Refused(UseItem, new { id = FogItem, zoneId = cell.Id }));

        _game.LogInAgain();
        // All 64 bits are set, so the whole cell is clear, and it stays so after a new login.
        Assert.Equal(ulong.MaxValue, (ulong)_game.Ask("map.mapHandler.getClearedFog")["zones"]![$"{cell.Id}"]!);
        Assert.Equal(1, _game.With(player => player.Get<Inventory>().Count(FogItem)));
    }

    [Fact]
    public void A_village_in_sight_gives_each_player_one_gift()
    {
        var villages = _game.With(player =>
            player.World.Land.Near(player.Profile.Castle, 60).Where(site => site.Kind == SiteKind.Village).ToList()
        );
        // Sites come nearest first, so the first village is in sight and the last is still under
        // fog.
        var (near, far, before) = (villages[0].Tile, villages[^1].Tile, Belongings());

        _game.Refused(HelpVillage, new { villageId = far.Id });
        _game.Refused(HelpVillage, new { villageId = Castle.Id });
        _game.Ask(HelpVillage, new { villageId = near.Id });
        var after = Belongings();
        _game.Refused(HelpVillage, new { villageId = near.Id });

        Assert.True(after > before);
        Assert.Equal(after, Belongings());
        // The client's marches go round things, and lift the fog beside the straight line.
        _game.With(player => player.Get<ClearedFog>().Clear(far.Offset(1, 0)));
        // The same village was refused above; the cleared tile beside it is what makes it
        // reachable now.
        _game.Ask(HelpVillage, new { villageId = far.Id });

        Assert.True(IsHelped(_game.Client));
        // A second player looks at the same cell and must not see the first one's help.
        Assert.False(IsHelped(_game.Connect().LogIn("other")));

        // Adds up troops and items, so a gift of either kind shows as a rise.
        long Belongings() =>
            _game.With(player => player.Get<Army>().Home.Total + player.Get<Inventory>().Counts.Values.Sum());

        bool IsHelped(TestClient client)
        {
            client.Ask(Subscribe, new { zones = new[] { near.Cell.Id } });
            return client.LastPush("onMap")["zoneSubscribe"]!["villages"]!
                .AsArray()
                .Any(village => village!["isHelped"] != null);
        }
    }

    [Fact]
    public void A_pass_takes_the_castle_abroad_and_brings_it_back_when_it_runs_out()
    {
        var home = Castle;
        _game.With(player => player.Get<Inventory>().Give(PassItem, 2));

        _game.Ask(UseItem, new { id = PassItem });
        var abroad = Castle;
        Assert.Equal(Kingdom.Neighbour.Id, abroad.KingdomId);
        Assert.Equal(Kingdom.Home.Id, (int)_game.LastPush("onRefreshKingdomPass")["fromKingdomId"]!);
        Assert.True(_game.With(player => player.Get<ClearedFog>().Shows(abroad)));

        // The second pass is used at hour 20. The castle is still abroad at hour 40 and home by
        // hour 45, so that use prolongs the stay without adding a full second term.
        _game.Wait(TimeSpan.FromHours(20));
        _game.Ask(UseItem, new { id = PassItem });
        _game.Wait(TimeSpan.FromHours(20));
        Assert.Equal(abroad, Castle);

        _game.Wait(TimeSpan.FromHours(5));
        Assert.Equal(home, Castle);
        Assert.Null(_game.With(player => player.Find<KingdomPass>()));
    }

    [Fact]
    public void A_castle_whose_place_is_taken_when_it_comes_home_gets_the_nearest_free_one()
    {
        var remote = Castle.Offset(50, 0);
        var home = _game.With(player =>
        {
            var land = player.World.Land;
            // Moves the castle well away first; the spot returned from here is the home it later
            // tries to return to.
            land.MoveCastle(player, remote.Around(5).First(land.IsFree));
            player.Get<Inventory>().Give(PassItem);
            return player.Profile.Castle;
        });
        _game.Ask(UseItem, new { id = PassItem });
        // A monster occupies the home tile while the castle is abroad.
        _game.With(player => player.World.Land.Put(new Site(home, SiteKind.Monster, 1)));

        _game.Wait(TimeSpan.FromDays(1));

        // The lower bound of 1 rules out the taken tile itself, and the upper bound of 2 keeps the
        // substitute next to it.
        Assert.InRange(Castle.DistanceTo(home), 1, 2);
    }

    /// <summary>The key under which the client hears of a change, if it does.</summary>
    private string? NewsOf(Action<Land> change)
    {
        // Remembers how many messages came before, so that those from earlier steps are skipped
        // below.
        var heard = _game.Client.Received.Count;
        _game.With(player => change(player.World.Land));
        // Time has to move on a little before the push is looked for.
        _game.Wait(TimeSpan.FromSeconds(0.1));
        // More than one push, or a body with more than one key, fails the test. With no push the
        // default message has a null Body, and the result is null.
        return _game.Client.Received.Skip(heard).SingleOrDefault().Body?.AsObject().Single().Key;
    }
}
