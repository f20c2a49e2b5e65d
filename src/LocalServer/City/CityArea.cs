/*
 * Connects the city's buildings to the rest of the server. Configure sends the client the
 * building, city and instant build tables, Populate builds a seed's city, and DescribeInitialState
 * lists what stands in it. Bonuses and Power are summed afresh from the town's buildings at each
 * call, so nothing here has to be kept in step when a level changes. Move is the one request it
 * handles.
 */
namespace Zund.LocalServer.City;

/// <summary>Buildings, their places and what they add up to.</summary>
public sealed class CityArea : Area
{
    // Other areas' shares of a seed may depend on the city.
    public override int Order => -90;

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.moveBuilding", Move);
        on.Mirror(
            "onRefreshBuildingsCapacities",
            player => new JsonObject
            {
                ["1"] = player.Get<Town>().Total(BuildingType.Hospital, BuildingStat.Capacity),
                ["2"] = TrainCapacity(player),
            }
        );
    }

    public override void Configure(JsonObject config)
    {
        var (city, types) = (CityTable.Instance, BuildingTable.Instance.Types);
        config["buildings"] = Wire.ToJson(types.ToDictionary(t => t.Key, t => BuildingConfig.Describe(t.Key, t.Value)));
        // Both parts are keyed by castle level: how many copies of each type are allowed, and how
        // large the grid is.
        config["city"] = Wire.ToJson(
            new
            {
                buildingsByCityLevel = types.ToDictionary(type => type.Key, type => ByLevel(type.Value.LimitAt)),
                levels = ByLevel(level => new
                {
                    width = city.SideAt(level),
                    height = city.SideAt(level),
                    radius = city.CornerRadius,
                }),
            }
        );
        config["instantBuild"] = Wire.ToJson(InstantBuild.Steps);
    }

    public override void Populate(Player player, Seed seed)
    {
        CityPlans.Instance.Build(player.Get<Town>(), seed);
        // A null end means that the hire never runs out, so the second builder stays for good.
        if (seed == Seed.Maxed)
            player.Get<Builders>().Hired[Builders.SecondSlot] = null;
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        var (buildings, builders) = (player.Get<Town>().Buildings, player.Get<Builders>());
        // The position in the list is the tile number, so gaps have to stay in as nulls: tiles 0,
        // 1 and 3 give four entries. Max throws for a town without buildings, so the town has to
        // be populated before this. Hires that have run out are dropped; a perk that works as a
        // builder is not listed among the slots.
        state.Merge(
            new
            {
                buildings = Enumerable
                    .Range(0, buildings.Keys.Max() + 1)
                    .Select(tile => buildings.GetValueOrDefault(tile)),
                builderSlots = builders.Hired.Where(hire => builders.IsHired(hire.Key, player.Now)).ToDictionary(),
                trainCapacity = TrainCapacity(player),
            }
        );
    }

    public override IEnumerable<KeyValuePair<BonusType, int>> Bonuses(Player player) =>
        player
            .Get<Town>()
            .Buildings.Values.SelectMany(b => LevelBonus.Totals(BuildingTable.Of(b.Type).Bonuses, b.Level));

    public override long Power(Player player) =>
        player.Get<Town>().Buildings.Values.Sum(building => BuildingTable.Of(building.Type).PowerAt(building.Level));

    private static long TrainCapacity(Player player) =>
        player.Get<Town>().Total(BuildingType.Barracks, BuildingStat.Capacity);

    private static Dictionary<int, T> ByLevel<T>(Func<int, T> value) =>
        BuildingTable.Levels.ToDictionary(level => level, value);

    private static void Move(Request request)
    {
        var town = request.Player.Get<Town>();
        var tile = request.Int("tile_id");
        // An unknown tile is refused, and so are the walls, which stay where the plan put them.
        Require(town.Buildings.TryGetValue(tile, out var building) && building.Type != BuildingType.Walls);
        // The copy changes the position only; type and level stay as they were.
        town.Place(tile, building with { X = request.Int("x"), Y = request.Int("y") });
    }
}
