/*
 * Checks how the land is laid out, how used-up sites come back and how castles move, by reading
 * and changing the world directly inside InWorld or With. Land.Near lists sites from the nearest
 * outwards, and several checks lean on that order. WatchArea turns tile changes into pushes, so
 * the later tests can see what a following client is told.
 */
namespace Zund.LocalServer.Tests;

public sealed class LandTests
{
    /// <summary>
    /// Publishes a changed tile to the followers of its cell. The kind is read after the change, so
    /// it is null when the tile has become empty.
    /// </summary>
    private sealed class WatchArea : Area
    {
        public override void Register(Registry on) =>
            on.WorldEvent<TileChanged>(
                (world, changed) =>
                    world.Publish(
                        Topic.Of(changed.Tile.Cell),
                        "onTile",
                        new { changed.Tile.Id, world.Land.At(changed.Tile)?.Kind }
                    )
            );
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(77)]
    [InlineData(123456)]
    public void Every_newcomer_has_work_close_by_and_a_neighbour_in_sight(int seed)
    {
        using var server = GameServer.Start(new() { RandomSeed = seed, Clock = new FakeTimeProvider() });
        for (var newcomer = 0; newcomer < 12; newcomer++)
        {
            var castle = server.InWorld(world => world.CreatePlayer().Profile.Castle);
            var near = server.InWorld(world => world.Land.Near(castle, 10).ToList());
            // Work counts as close if even the slowest troop covers the distance within 30 units
            // of its own speed.
            var slowest = City.TroopTable.All.Min(troop => troop.RealSpeed);
            var close = near.FindAll(site => site.Tile.DistanceTo(castle) / slowest <= 30 && site.Level == 1);

            // The newcomer's own castle lies at distance zero and so comes first, which is why the
            // neighbour check below skips one site.
            Assert.Equal((Kingdom.Home.Id, SiteKind.Castle), (castle.KingdomId, near[0].Kind));
            // The expected subset goes first: further kinds may be close by, but these three must
            // be.
            Assert.Superset(
                new HashSet<SiteKind> { SiteKind.Field, SiteKind.Monster, SiteKind.Village },
                close.Select(site => site.Kind).ToHashSet()
            );
            Assert.Contains(near.Skip(1), site => site.Kind == SiteKind.Castle);
            Assert.DoesNotContain(near, site => site is { Kind: SiteKind.Monster, Level: >= 10 });
        }
    }

    [Fact]
    public void The_land_bears_every_level_on_its_lattice_and_the_highest_near_the_wonders()
    {
        using var game = new TestGame(Seed.New, WorldSize.Full);
        var centre = Kingdom.Home.Centre;
        var sites = game.Server.InWorld(world => world.Land.Near(centre, 200).ToList());

        // Sites stand where X + Y is even: (10, 12) sums to 22 and can bear one, (11, 12) sums to
        // 23 and cannot.
        Assert.All(sites, site => Assert.Equal(0, (site.Tile.X + site.Tile.Y) % 2));
        Assert.Equal(sites.Count, sites.DistinctBy(site => site.Tile).Count());
        Assert.Equal(Land.WondersOf(Kingdom.Home).ToHashSet(), [.. sites.Where(site => site.Kind == SiteKind.Wonder)]);
        foreach (var (kind, growth) in LandTable.Instance.Kinds)
        {
            var levels = sites.Where(site => site.Kind == kind).Select(site => site.Level);
            // Comparing the sorted distinct levels with 1 to MaxLevel fails both on a missing
            // level and on one beyond the maximum.
            Assert.Equal(Enumerable.Range(1, growth.MaxLevel), levels.Distinct().Order());
        }
        var monsters = sites.FindAll(site => site.Kind == SiteKind.Monster);
        // The first 30 monsters are those nearest the centre and the last 30 the farthest.
        Assert.True(monsters[..30].Average(site => site.Level) > 3 * monsters[^30..].Average(site => site.Level));
        Assert.Empty(game.Server.InWorld(world => world.Land.Near(Kingdom.Arena.Centre, 20).ToList()));
    }

    [Fact]
    public void What_is_used_up_stays_gone_over_a_restart_and_then_returns()
    {
        using var folder = new TempFolder();
        using var game = new TestGame(Seed.New, folder.Path, new WatchArea());
        var field = game.With(p => p.World.Land.Near(p.Profile.Castle, 5).First(site => site.Kind == SiteKind.Field));
        Site? Now() => game.Server.InWorld(world => world.Land.At(field.Tile));

        game.Server.InWorld(world => world.Land.Put(field with { Amount = 5 }));
        Assert.Equal(5, Now()!.Amount);
        game.Server.InWorld(world => world.Land.Remove(field.Tile));
        // One minute is too short for the field to return, so its absence here must have come
        // through the restart.
        game.Reopen(TimeSpan.FromMinutes(1));
        Assert.Null(Now());

        // The tile's cell has to be followed before the hour passes, or the push about the
        // returning field would not reach the client.
        game.With(player => player.World.Follow(player.Id, Topic.Of(field.Tile.Cell)));
        game.Wait(TimeSpan.FromHours(1));
        Assert.Equal(field.Tile.Id, (int)game.LastPush("onTile")["id"]!);
        // The whole site is compared by value, so the field must be back with its first amount and
        // not the 5 set above.
        Assert.Equal(field, Now());
    }

    [Fact]
    public void A_castle_moves_only_to_free_ground_and_both_places_are_announced()
    {
        using var game = new TestGame(Seed.New, null, new WatchArea());
        var aldric = game.Lord("Aldric");
        var from = aldric.Summary.Castle;
        var to = game.Server.InWorld(world => from.Around(20).Last(world.Land.IsFree));
        // Both cells are followed, since the old and the new place may lie in different ones.
        game.With(player => player.World.FollowOnly(player.Id, Topic.Cells, from.Cell.Id, to.Cell.Id));

        // Refused are another lord's castle, a tile one step off the lattice from the free one,
        // and a tile two steps from the kingdom's centre.
        foreach (
            var taken in new[] { game.Lord("Brenna").Summary.Castle, to.Offset(1, 0), Kingdom.Home.Centre.Offset(2, 0) }
        )
            Assert.Throws<Refusal>(() => aldric.With(lord => lord.World.Land.MoveCastle(lord, taken)));
        aldric.With(lord => lord.World.Land.MoveCastle(lord, to));

        // Exactly two pushes may have arrived, the emptied tile before the new castle, so the
        // refused moves must have announced nothing.
        Assert.Equal(
            [(from.Id, null), (to.Id, (int?)SiteKind.Castle)],
            game.Client.Received.Where(m => m.Route == "onTile").Select(m => ((int)m.Body["id"]!, (int?)m.Body["kind"]))
        );
        Assert.Equal(aldric.Id, game.Server.InWorld(world => world.Land.At(to))!.Type);
        Assert.True(game.Server.InWorld(world => world.Land.IsFree(from)));
    }
}
