/*
 * Covers the city grid and what depends on it: path finding, sharing out soldiers, cell occupancy,
 * walking, the forest and the trench. The first two are plain calculations fed by inline data. The
 * grid scenarios go through EmptyCity, which clears a saved city and resizes its ground to a small
 * known square, so that cells and counts can be worked out by hand; the trench starts from a blank
 * stage instead.
 */
using tovo.City.Trench;
using static tovo.City.BuildingsTypes;

namespace Zund.Client.Tests.City;

public class GridTests
{
    /// <summary>
    /// Plans are drawn as rows of z separated by slashes, with x running along a row and # for an
    /// obstacle. The expected path leaves out the start and includes the end. Diagonal steps are
    /// allowed, even between two obstacles, as in "S#/#E", and an unreachable end gives an empty
    /// path.
    /// </summary>
    [Theory]
    [InlineData("S..E", "1,0 2,0 3,0")]
    [InlineData("SE", "1,0")]
    [InlineData("S#E/.#./...", "0,1 1,2 2,1 2,0")]
    [InlineData("S#/#E", "1,1")]
    [InlineData("S#E/.#.", "")]
    public void A_path_leads_round_obstacles(string plan, string expected)
    {
        var rows = plan.Split('/');
        var map = new bool[rows[0].Length, rows.Length];
        foreach (var (z, row) in rows.Index())
        foreach (var (x, cell) in row.Index())
            map[x, z] = cell != '#';
        // The index counts cells without the slashes, so it splits into x and z by the row length:
        // in "S#/#E" it is 3, giving 3 % 2 = 1 and 3 / 2 = 1. S is not searched for, so it must
        // stand in the first cell.
        var end = plan.Replace("/", "").IndexOf('E');

        var path = new PathFinder().FindPath(
            new(Vector2.Zero, new Vector2(end % rows[0].Length, end / rows[0].Length), map)
        );

        Assert.Equal(expected, string.Join(' ', path.Select(cell => $"{cell.X},{cell.Y}")));
    }

    /// <summary>
    /// The counts must add up to exactly the number asked for, and tiers that get nobody are left
    /// out. Weights 1, 1, 98 over ten soldiers are ideally 0.1, 0.1 and 9.8, and come out as 1, 0
    /// and 9.
    /// </summary>
    [Theory]
    [InlineData(new[] { 10, 20, 30, 40 }, 5, "0:1 1:1 2:1 3:2")]
    [InlineData(new[] { 60, 40, 0, 0 }, 3, "0:2 1:1")]
    [InlineData(new[] { 1, 1, 98 }, 10, "0:1 2:9")]
    [InlineData(new[] { 1, 1, 1, 1 }, 1, "0:1")]
    public void Soldiers_are_shared_out_exactly(int[] weights, int count, string expected) =>
        Assert.Equal(
            expected,
            string.Join(' ', SoldierTiers.GetNewListWithCount(weights, count).Select(it => $"{it.tier}:{it.count}"))
        );

    [Scenario]
    public void Items_take_cells_and_leave_their_rim_to_walkers()
    {
        using var game = EmptyCity(20, radius: 3);
        var (city, ground) = (CityManager.instance, GroundManager.instance);
        Assert.Equal(24, ground.instanceNodes.Cast<int>().Count(cell => cell == GroundManager.Blocked));
        Assert.Equal(new Vector3(10, 0, 10), ground.GetFreePositionForItem(3, 3));
        Assert.Null(ground.GetFreePositionForItem(20, 20));

        var farm = Add(FARM, 4, 4);
        var hut = Add(BUILDERS_HUT, 10, 10);
        // Adds the 24 blocked cells, the farm's 4 closed cells and the hut's 1. The hut covers 3 ×
        // 3, so without its rim just the middle stays closed to walkers.
        Assert.Equal(24 + 4 + 1, ground.pathNodesWithoutWall.Cast<bool>().Count(walkable => !walkable));
        // An item's own cells count as free for it, so the farm may overlap itself while the hut
        // may not. The last case fails even for the farm, because three cells from x = 18 reach 20
        // and the grid ends at 19.
        Assert.True(ground.IsPositionPlaceable(new Vector3(5, 0, 5), 3, 3, farm.instanceId));
        Assert.False(ground.IsPositionPlaceable(new Vector3(5, 0, 5), 3, 3, hut.instanceId));
        Assert.False(ground.IsPositionPlaceable(new Vector3(18, 0, 8), 3, 3, farm.instanceId));
        // The order is checked too: cells alternate between the two far sides and finish with the
        // shared corner.
        Assert.Equal(
            [
                new(10, 0, 13),
                new(13, 0, 10),
                new(11, 0, 13),
                new(13, 0, 11),
                new(12, 0, 13),
                new(13, 0, 12),
                new(13, 0, 13),
            ],
            hut.GetFrontCells()
        );
        Assert.Equal(12, hut.GetOuterCells().Length);

        // Roads take three of the straight neighbours of (15, 5) and leave (16, 5) free, yet the
        // diagonal (14, 4) is returned, so diagonals count and the search order matters. A road
        // also occupies its cell without closing it to walkers.
        foreach (var (x, z) in new[] { (15, 4), (14, 5), (15, 6) })
            Add(ROAD, x, z);
        Assert.Equal(new Vector3(14, 0, 4), ground.GetFreeNeighbour(1, 1, new Vector3(15, 0, 5)));
        Assert.True(ground.pathNodesWithoutWall[15, 4]);
        Assert.DoesNotContain(
            GroundManager.Blocked,
            Enumerable.Range(0, 30_000).Select(_ => city.GetUnusedInstanceId())
        );

        BaseItemScript Add(int type, int x, int z) =>
            city.AddItem(type, -1, x, z, true, true, BuildingFactory.make(type, -1))!;
    }

    [Scenario]
    public void A_walker_faces_each_of_the_eight_ways_and_keeps_its_pace()
    {
        using var game = EmptyCity(20, radius: 0);
        var walker = CityManager.instance.AddItem(BaseItemScript.T1_SOLDIER_ID, -1, 10, 10, true, true, null)!;

        // From the bottom of the screen, through the right and the top.
        (int X, int Z)[] ways = [(-1, -1), (0, -1), (1, -1), (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0)];
        foreach (var (facing, way) in ways.Index())
        {
            walker.LookAt(walker.GetPosition() + new Vector3(way.X, 0, way.Z));
            Assert.Equal((Common.Direction)facing, walker.direction);
        }

        var arrivals = 0;
        walker.Walker.Speed = 4;
        // Eight cells at speed 4 take two seconds: after 1.5 the walker has covered 6 and stands
        // at z = 4, and after 2.5 it has arrived. The handler is attached before any time passes,
        // so it cannot miss the finish.
        walker.Walker.WalkToPosition(new Vector3(10, 0, 2));
        walker.Walker.OnFinishWalk += () => arrivals++;
        game.Wait(1.5);
        Assert.Equal(4, walker.GetPosition().Z, 0.01);
        game.Wait(1);
        Assert.Equal((new Vector3(10, 0, 2), Common.State.IDLE, 1), (walker.GetPosition(), walker.state, arrivals));
    }

    /// <summary>
    /// Spawning again must give the same trees, by name, position and order. As the lists are
    /// compared whole, trees added on top of the old ones would fail too.
    /// </summary>
    [Scenario]
    public void The_forest_depends_on_the_grid_alone()
    {
        using var game = EmptyCity(20, radius: 0);
        var city = CityManager.instance;
        var forest = Forest();
        Assert.Equal(7920, city.DecorationPlaces.Count);

        city.SpawnTrees();

        Assert.Equal(forest, Forest());

        List<(string, Vector3)> Forest() =>
            [.. city.DecorationsContainer.Children.Select(tree => (tree.Name, tree.Position))];
    }

    /// <summary>
    /// Laying the trench twice must still leave 16 units, so a second call replaces the first.
    /// Every unit's end has to meet some unit's start within 0.01, which leaves no gap.
    /// </summary>
    [Scenario]
    public void The_designers_trench_is_one_closed_ring_however_often_it_is_laid()
    {
        using var game = Play.Blank();
        var trench = new Node("Trench", Stage.Root).Add(new TrenchController { size = 30, cut = 8 });

        trench.UpdateTrench();
        trench.UpdateTrench();

        var units = trench.Node.GetAllInChildren<TrenchUnit>().ToList();
        Assert.Equal(16, units.Count);
        Assert.All(
            units,
            unit => Assert.Contains(units, next => Vector3.Distance(unit.EndPoint, next.StartPoint) < 0.01f)
        );
    }

    /// <summary>
    /// The order matters: the old city is destroyed first, then the size and radius are set, and
    /// ResizeCity comes last so that it works from the new figures. The caller owns the returned
    /// game and must dispose it.
    /// </summary>
    private static Play EmptyCity(int side, int radius)
    {
        var game = Play.From(Saves.NewPlayer);
        CityManager.instance.DestroyCity(true);
        var ground = GroundManager.instance;
        (ground.nodeWidth, ground.nodeHeight, ground.radius) = (side, side, radius);
        CityManager.instance.ResizeCity();
        return game;
    }
}
