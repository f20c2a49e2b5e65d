/*
 * Turns a drawn plan into the buildings of a town. Read finds the buildings in the rows, and Build
 * adds the walls, sorts everything into tile order and gives each building its level. The tile
 * number decides the level as well as the place in the list, so a change to the sorting also
 * changes the levels.
 */
namespace Zund.LocalServer.City;

/// <summary>The cities that the seeds start with, drawn as rows of characters.</summary>
internal sealed record CityPlans(Dictionary<char, BuildingType> Legend, Dictionary<Seed, CityPlans.Plan> Plans)
{
    public sealed record Plan(int Level, int Lag, string[] Rows);

    public static CityPlans Instance { get; } = Tables.Load<CityPlans>("plans");

    public void Build(Town town, Seed seed)
    {
        var plan = Plans[seed];
        // The walls are not read from the drawing. They go in the top row near the middle: 40 rows
        // give x = 19.
        var walls = new Building(BuildingType.Walls, plan.Level, plan.Rows.Length / 2 - 1, 0);

        // The client expects the castle on tile 0, and leaves tile 2 out when it looks for upgrades.
        var buildings = Read(plan)
            .Append(walls)
            .OrderBy(building =>
                building.Type is not (BuildingType.Castle or BuildingType.Walls or BuildingType.BuildersHut)
            )
            .ThenBy(building => building.Type);
        foreach (var (tile, building) in buildings.Index())
        {
            // Levels fall behind the plan's by up to Lag, in turn by tile: with level 10 and a lag
            // of 2, tiles 0 to 3 get 10, 9, 8 and 10. Tile 0 has the full level, and a lag of 0
            // gives it to all but the decorations.
            var level = BuildingTable.Of(building.Type).IsDecoration ? 1 : plan.Level - tile % (plan.Lag + 1);
            town.Buildings[tile] = building with { Level = level };
        }
    }

    /// <summary>Without the decorations.</summary>
    public Building[] BuildingsOf(Seed seed)
    {
        // A town made only for this call, so that the levels come out just as Build gives them to
        // a player.
        var town = new Town();
        Build(town, seed);
        return [.. town.Buildings.Values.Where(building => !BuildingTable.Of(building.Type).IsDecoration)];
    }

    private IEnumerable<Building> Read(Plan plan)
    {
        // A building is drawn over all its cells, but only the first one met, row by row from the
        // left, may create it. The others are remembered here and skipped.
        HashSet<(int, int)> covered = [];
        foreach (var (y, row) in plan.Rows.Index())
        {
            foreach (var (x, symbol) in row.Index())
            {
                if (covered.Contains((x, y)) || !Legend.TryGetValue(symbol, out var type))
                    continue;
                var building = new Building(type, plan.Level, x, y);
                covered.UnionWith(Town.CellsOf(building));
                yield return building;
            }
        }
    }
}
