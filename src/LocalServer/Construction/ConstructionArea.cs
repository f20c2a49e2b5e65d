/*
 * Takes a building from request to finished level. Start and BuildAtOnce both go through
 * Commission, which checks the tile, places a new building and takes the cost. Start then runs a
 * timer in a builder slot, while BuildAtOnce pays for the skipped time and finishes directly.
 * Either way Finish sets the level, grants experience and raises BuildingFinished. The job travels
 * in the timer's details, and the running timers tell which tiles are busy.
 */
using System.Text.Json.Serialization;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.Construction;

/// <summary>Building, upgrading and demolishing.</summary>
public sealed class ConstructionArea : Area
{
    /// <summary>The timer kinds of the builder slots, from the first.</summary>
    private static readonly string[] Slots = ["upgrade", "upgrade2"];

    // The client truncates the time left, so it offers the free finish up to a second early.
    private static readonly TimeSpan FreeGrace = TimeSpan.FromSeconds(2);

    /// <summary>
    /// Level is the target, one above what stands on the tile. A timed job is read back from its
    /// timer's details when the timer ends.
    /// </summary>
    private sealed record Job(
        [property: JsonPropertyName("tile_id")] int Tile,
        [property: JsonPropertyName("type_id")] BuildingType Type,
        int Level
    )
    {
        public UpgradeStep Step() => BuildingTable.Step(Type, Level);
    }

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.startUpgrade", Start);
        on.Route("city.cityHandler.instantBuild", BuildAtOnce);
        on.Route("city.cityHandler.instantDemolish", Demolish);
        on.Route("city.cityHandler.useFreeSpeedUp", FinishFree);
        foreach (var kind in Slots)
        {
            // As in "onUpgradeTimerFinished" and "onRefreshUpgrade2Timer".
            var name = char.ToUpperInvariant(kind[0]) + kind[1..];
            on.Timer(
                kind,
                finished: (player, timer) =>
                {
                    Finish(player, timer.Details.To<Job>());
                    player.Push($"on{name}TimerFinished");
                },
                changed: (player, timer) => player.Push($"onRefresh{name}Timer", timer.Describe(player))
            );
        }
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        foreach (var timer in Running(player))
            state[$"{timer.Kind}Timer"] = timer.Describe(player);
    }

    /// <summary>What the builders are at work on.</summary>
    public static IEnumerable<BuildingType> Sites(Player player) =>
        Running(player).Select(timer => timer.Details.To<Job>().Type);

    private static IEnumerable<GameTimer> Running(Player player) => Slots.SelectMany(player.Timers.All);

    /// <summary>
    /// Requests count slots from 1, so slot 2 is Slots[1], the "upgrade2" timer.
    /// </summary>
    private static int SlotOf(Request request) => request.Int("slot", min: 1, max: Slots.Length);

    private static object Start(Request request)
    {
        var (player, slot) = (request.Player, SlotOf(request));
        Require(player.Get<Builders>().Has(slot, player.Now), "ServerNoBuilder");
        var job = Commission(request);
        Require(!BuildingTable.Of(job.Type).IsDecoration);
        // A step's seconds are before speed bonuses, so they pass through ConstructionTime here,
        // just as they do for the price in BuildAtOnce.
        var timer = player.Timers.Start(Slots[slot - 1], player.ConstructionTime(job.Step().Seconds), job);
        return new { upgradeTimer = timer.Describe(player) };
    }

    /// <summary>
    /// Once level 4 is built, a repeat that still names 4 meets a job for level 5 and is refused.
    /// </summary>
    private static object BuildAtOnce(Request request)
    {
        var (player, job) = (request.Player, Commission(request));

        // A repeated request must not buy the level after the one that the player saw.
        Require(request.Int("level") == job.Level);
        request.RequireEstimates("realTime");
        player.PayToSkip(player.ConstructionTime(job.Step().Seconds), request.Flag("isFree"));
        Finish(player, job);
        return new
        {
            building = new
            {
                id = job.Tile,
                job.Type,
                job.Level,
            },
        };
    }

    /// <summary>Checks and pays for the next level on a tile. A new building gets its site; an old one stays put.</summary>
    private static Job Commission(Request request)
    {
        var player = request.Player;
        var town = player.Get<Town>();
        var (tile, type) = (request.Int("tile_id"), request.Enum<BuildingType>("type_id"));
        // Looks at both slots. The standing level changes only in Finish, so a second job on the
        // tile would aim at the same level as the first.
        Require(Running(player).All(timer => timer.Details.To<Job>().Tile != tile), "ServerAlreadyInProgress");
        if (town.Buildings.TryGetValue(tile, out var standing))
        {
            // The request must name the type that stands there, and a decoration cannot be
            // upgraded.
            Require(standing.Type == type && !BuildingTable.Of(type).IsDecoration);
        }
        else
        {
            Require(town.MayAdd(type), "ServerBuildingLimit");
            // The site stands at level 0 while the work goes on, so it already holds its cells and
            // counts towards the type's limit. Its first job is then for level 1.
            town.Place(tile, standing = new Building(type, Level: 0, request.Int("x"), request.Int("y")));
        }
        var job = new Job(tile, type, standing.Level + 1);
        player.Pay(job.Step());
        return job;
    }

    /// <summary>
    /// The tile must still hold its building, since the new level goes onto a copy of what is there
    /// now. Demolish cannot empty it under a running timer: it removes only decorations, and Start
    /// refuses those.
    /// </summary>
    private static void Finish(Player player, Job job)
    {
        var buildings = player.Get<Town>().Buildings;
        buildings[job.Tile] = buildings[job.Tile] with { Level = job.Level };
        player.GrantXp(job.Step().Xp);
        player.Raise(new BuildingFinished(job.Type, job.Level));
    }

    /// <summary>
    /// Removes a decoration and gives nothing back. An empty tile or any other building is refused.
    /// </summary>
    private static void Demolish(Request request)
    {
        var (buildings, tile) = (request.Player.Get<Town>().Buildings, request.Int("tileId"));
        Require(buildings.TryGetValue(tile, out var building) && BuildingTable.Of(building.Type).IsDecoration);
        buildings.Remove(tile);
    }

    /// <summary>Only a construction names its slot; the other timer that ends free is the research.</summary>
    private static void FinishFree(Request request)
    {
        var player = request.Player;
        var kind = request.Has("slot") ? Slots[SlotOf(request) - 1] : UniversityArea.TimerKind;
        var left = (player.Timers.Find(kind) ?? throw Refuse("ServerNothingToSpeedUp")).EndsAt - player.Now;
        // The grace counts only towards the check. With 300 free seconds, a timer with 301.5 left
        // counts as 299.5, rounds up to 300 and passes; the speed-up below still takes off the
        // whole 301.5.
        player.PayToSkip(left - FreeGrace, askedFree: true);
        player.Timers.SpeedUp(kind, left);
    }
}
