/*
 * Runs arena matches and tells clients how they stand. QueueArea calls Start, which stores the
 * Match, seats the castles and has PlanShrink set the first timer. When that timer ends, Shrink
 * moves the match on to its next zone, eliminates whoever stands outside it and plans again, until
 * the last stage or EndIfDecided leads to End. The state lives in the world: the Match under its
 * id, and on a player the Contender or Spectator that holds this id.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Royale;

/// <summary>A match from its start, through the lava's advance, to its end.</summary>
public sealed class MatchesArea : Area
{
    private const string ShrinkTimer = "arenaShrinks";

    /// <summary>Castles start on a ring this far from the centre, as a share of the arena's side.</summary>
    private const double StartRing = 0.38;

    private static ArenaTable Table => ArenaTable.Instance;

    public override void Register(Registry on)
    {
        on.Route("city.eventHandler.leaveArena", request => Leave(request.Player));
        // PlanShrink starts the timer under the match's id, so that id finds the match again. End
        // cancels the timer as it removes the match, which is why the match is taken to exist
        // here.
        on.WorldTimer(ShrinkTimer, (world, timer) => Shrink(world, world.Find<Match>(timer.Id)!));
        on.Mirror(
            "onRefreshArenaTroops",
            player => new { troops = player.Peek<Contender>()?.Troops ?? [] },
            atLogIn: false
        );
    }

    /// <summary>
    /// A default item's slot is its place in the table counted from 1, and its level is the number
    /// of equipment levels, so the first item goes into slot 1.
    /// </summary>
    public override void Configure(JsonObject config) =>
        config
            .Section("arena")
            .Merge(Match.Grounds[0].Describe())
            .Merge(
                new
                {
                    match = new
                    {
                        Table.Duration,
                        playerCount = Table.Players,
                        troopsCount = Table.Troops,
                        Table.CastleLevel,
                        Table.BlockQueueSeconds,
                    },
                    Table.MarchCapacity,
                    activeMarchesCapacity = Table.Marches,
                    Table.GatherMarchSpeed,
                    defaultEquipmentAndSkills = new
                    {
                        skills = Table.DefaultSkills,
                        equipment = Table.DefaultEquipment.Select(
                            (id, index) =>
                                new
                                {
                                    id,
                                    slot = index + 1,
                                    level = GearTable.Instance.EquipmentLevels.Length,
                                }
                        ),
                    },
                }
            );

    public override void DescribeUser(Player player, JsonObject user)
    {
        if (player.Peek<Spectator>() is { Seat: var seat })
            user.Merge(
                new
                {
                    seat.X,
                    seat.Y,
                    k = seat.KingdomId,
                }
            );
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        var (world, contender, spectator) = (player.World, player.Peek<Contender>(), player.Peek<Spectator>());
        // A player who neither plays nor watches gets no arena section at all.
        if ((contender?.MatchId ?? spectator?.MatchId) is not { } id)
            return;
        var match = world.Peek<Match>(id)!.Describe(world);
        // Troops and arenaBoosts are null for a spectator. A contender's boosts are filtered by
        // the clock, so one that finishes exactly now is already left out.
        state.Merge(
            new
            {
                arena = new
                {
                    status = contender is null ? "spectator" : "alive",
                    contender?.Troops,
                    match,
                    spectator?.Result,
                },
                arenaBoosts = contender?.Boosts.Where(boost => boost.Value.FinishAt > player.Now).ToDictionary(),
            }
        );
    }

    /// <param name="armies">By player id.</param>
    internal static void Start(World world, Zone ground, Dictionary<int, TroopSet> armies)
    {
        var match = new Match
        {
            Id = world.NextId(),
            CreatedAt = world.Now,
            Ground = ground,
            Starters = armies.Count,
            Current = ground,
            Next = ground,
            Alive = [.. armies.Keys],
        };
        // Stored before anyone is admitted, since a Contender refers to his match only by its id.
        world.Set(match, match.Id);
        var turn = world.Random.NextDouble();
        foreach (var (seat, id) in match.Alive.Index())
        {
            // The cast keeps the division from truncating to 0. With 4 starters and a turn of
            // 0.25, seat 0 stands at a quarter of the circle and seat 1 at half, so seat 0 is
            // offset by 0.38 of the side along Y alone.
            var (sin, cos) = Math.SinCos((turn + (double)seat / match.Starters) * Math.Tau);
            var place = ground.Centre.Offset(
                (int)(StartRing * ground.Side * cos),
                (int)(StartRing * ground.Side * sin)
            );
            // First throws if no tile around the place is free. Alive is being enumerated here, so
            // admitting a player must not change that list.
            Admit(world.GetPlayer(id), match, armies[id], place.Around(2).First(world.Land.IsFree));
        }
        Hoard.Scatter(world, match, Table.Loot.AtStart);
        // Next still equals Current in this description. The first real target follows at once in
        // the onArenaRefresh that PlanShrink sends.
        match.Tell(world, "onArenaStarted", match.Describe(world));
        PlanShrink(world, match);
        RivalsArea.Rouse(world, match);
    }

    /// <summary>Ends a match that has one contender left, or no human to see it.</summary>
    internal static void EndIfDecided(World world, long matchId)
    {
        if (world.Find<Match>(matchId) is { } match && (match.Alive.Count <= 1 || match.Audience(world).Count == 0))
            End(world, match);
    }

    private static void Admit(Player player, Match match, TroopSet troops, Tile place)
    {
        // Home has to be read before Move takes the castle to the arena.
        player.Set(
            new Contender
            {
                MatchId = match.Id,
                Home = player.Profile.Castle,
                Troops = troops,
            }
        );
        CastleDefenceArea.Move(player, place);
        player.Get<Inventory>().Give(Table.StartingItems);
    }

    private static void PlanShrink(World world, Match match)
    {
        var stage = TimeSpan.FromSeconds(Table.StageSeconds);
        // Going from side 60 to 40 leaves a slack of 10: the centre shifts by 10 on one axis and
        // by -10 to 10 on the other, so the new zone stays inside the old. In the last stage Next
        // has side 0, which contains only the centre tile. It never becomes Current, because
        // Shrink ends the match instead.
        match.Next = match.IsInLastStage()
            ? match.Current with
            {
                Side = 0,
            }
            : match.Current.Narrowed(Table.Zones[match.Stage + 1], world.Random);
        // RivalsArea counts back from ShrinksAt to decide when a threatened lord flees.
        match.ShrinksAt = world.Timers.Start(ShrinkTimer, stage, id: match.Id).EndsAt;
        match.Tell(world, "onArenaRefresh", new { details = match.DescribeZones() });
    }

    private static void Shrink(World world, Match match)
    {
        if (match.IsInLastStage())
        {
            End(world, match);
            return;
        }
        if (world.Present >= match.CreatedAt.AddSeconds(Table.Duration))
            StopMapNews(world, match);
        // Lords get a last chance while Next is still the zone to come, so this must precede the
        // step below. FindAll copies the list, which lets Alive change during the loop, and the
        // lazy second check skips anyone who has dropped out by then.
        foreach (var id in match.Alive.FindAll(world.IsLord).Where(match.Alive.Contains))
            RivalsArea.FleeIfInDanger(world.GetPlayer(id), match);
        (match.Current, match.Stage) = (match.Next, match.Stage + 1);
        // Measured against the new Current, whose edges still count as inside. The order matters,
        // as the weakest are eliminated first.
        var burnt = WeakestFirst(world, match).FindAll(id => !match.Current.Contains(world.Summary(id).Castle));
        Elimination.Remove(world, match, burnt, Elimination.Lava);
        Hoard.Burn(world, match, spared: match.Current);
        Hoard.Scatter(world, match, Table.Loot.EachStage);
        // Planned before the check below, so that a match which ends there has its new timer
        // cancelled by End.
        PlanShrink(world, match);
        EndIfDecided(world, match.Id);
    }

    /// <summary>Those who still stand are ranked by their troops.</summary>
    private static void End(World world, Match match)
    {
        // Taken while the match is still whole: the steps below remove its players, yet the same
        // people must hear of the end.
        var audience = match.Audience(world);
        StopMapNews(world, match);
        Elimination.Remove(world, match, WeakestFirst(world, match), Elimination.Finish);
        match.Spectators.ForEach(id => StopWatching(world.GetPlayer(id)));
        Hoard.Burn(world, match, spared: null);
        world.Timers.Cancel(ShrinkTimer, match.Id);
        RivalsArea.Dismiss(world, match);
        world.Remove<Match>(match.Id);
        audience.ForEach(id => world.Push(id, "onArenaEnd"));
    }

    // The clearing of the whole arena is more than a client's queue holds, and its map is about to close.
    private static void StopMapNews(World world, Match match) =>
        match.Audience(world).ForEach(id => world.FollowOnly(id, Topic.Cells));

    // A human wins a tie.
    private static List<int> WeakestFirst(World world, Match match) =>
        [.. match.Alive.OrderBy(world.ArenaStrength).ThenByDescending(world.IsLord)];

    /// <summary>
    /// Leaves the match's own list of spectators alone, because End calls this while it walks
    /// through that list. Leave takes the id off itself.
    /// </summary>
    private static void StopWatching(Player player)
    {
        player.Remove<Spectator>();
        Elimination.DropReports(player);
    }

    private static void Leave(Player player)
    {
        var world = player.World;
        if (player.IsInArena())
            Elimination.Remove(world, player.MatchOf(), [player.Id], Elimination.Leave);
        else if (player.Find<Spectator>() is { MatchId: var id })
        {
            StopWatching(player);
            // He must be off the list before the check, which ends the match if no human is left
            // to see it.
            world.Find<Match>(id)!.Spectators.Remove(player.Id);
            EndIfDecided(world, id);
        }
    }
}
