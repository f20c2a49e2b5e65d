/*
 * Builds the records in which the client sees marches and pushes them when something changes. Tell
 * is the way in after a change: it informs the owner, then the viewers of the cells along the old
 * and new legs, and marks the tiles whose holder may have changed. Way holds the fields that both
 * kinds of moving record share; Moving extends it for the owner and OnMap for everybody else.
 * During a fight the owner's march is swapped for an army, by TellOfBattle at the start and
 * TellOfBattlesEnd at the close.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;
using Zund.LocalServer.Royale;

namespace Zund.LocalServer.Marches;

/// <summary>A march as its owner and the map are told of it.</summary>
public static class MarchNews
{
    /// <summary>
    /// Null for a player whose AllianceId leads to no alliance.
    /// </summary>
    public static string? AcronymOf(this World world, PlayerSummary player) =>
        world.Peek<Alliance>(player.AllianceId)?.Acronym;

    /// <summary>A player as reports name him; empty for nobody.</summary>
    public static object Introduce(this World world, int playerId) =>
        world.FindSummary(playerId) is { } player
            ? new
            {
                player.Id,
                player.Name,
                allianceAcronym = world.AcronymOf(player),
            }
            : new { };

    /// <summary>Its own troops and those of the marches that follow it.</summary>
    public static TroopSet TroopsBehind(this World world, March march)
    {
        // Copied because Add would otherwise put the followers' troops into the march itself.
        var troops = march.Troops.Copy();
        foreach (var follower in world.AllMarches().Where(other => other.FollowsId == march.Id))
            troops.Add(follower.Troops);
        return troops;
    }

    /// <summary>
    /// Marches in a fight are left out, as the cell's "fights" content shows them there.
    /// </summary>
    internal static IEnumerable<object> Passing(World world, Cell cell) =>
        from march in world.AllMarches()
        where march.Phase == MarchPhase.Moving && march.FightId == null && march.Leg.Passes(cell)
        select OnMap(world, march);

    internal static object DescribeAll(Player player)
    {
        // A lookup gives an empty group for a phase that no march is in, so each list below is
        // present even when it has no entries. A fighting march is still in phase Moving, hence
        // the split by IsInBattle.
        var (world, marches) = (player.World, player.World.MarchesOf(player.Id).ToLookup(march => march.Phase));
        return new
        {
            activeMarches = marches[MarchPhase.Moving]
                .Where(march => !march.IsInBattle)
                .Select(march => Moving(world, march)),
            armies = marches[MarchPhase.Moving].Where(march => march.IsInBattle).Select(Army),
            gatherings = marches[MarchPhase.Gathering].Select(march => Gatherers(world, march)),
        };
    }

    internal static void TellOfBattle(Expedition attacker)
    {
        // Rallies and arena marches are not IsInBattle, so their owner keeps seeing a march
        // throughout the fight.
        if (!attacker.March.IsInBattle)
            return;
        attacker.Owner.Push("onRefreshArmy", Army(attacker.March));
        // The client takes a time_left of 0 for the end of the march. It follows the army's record
        // so that the panel is not empty in between.
        attacker.Owner.Push("onRefreshMarch", new { attacker.March.Id, time_left = 0 });
    }

    internal static void TellWhyItTurns(Player owner, string reason) => owner.Push("onMarchTurnedBack", new { reason });

    /// <summary>Comes after the news of what it does next, so that the client's panel is never empty in between.</summary>
    internal static void TellOfBattlesEnd(Expedition attacker) =>
        attacker.Owner.Push("onFinishArmy", new { attacker.March.Id });

    /// <summary>
    /// Call it after the change: the march holds the new state, while was and before carry the old
    /// phase and leg.
    /// </summary>
    internal static void Tell(Expedition expedition, MarchPhase was, Leg before)
    {
        var (world, march) = (expedition.World, expedition.March);
        TellOwner(expedition.Owner, march, was);
        // Covers setting out, turning and stopping. A march that loses troops where it stands has
        // nothing new for the map's routes.
        if (was == MarchPhase.Moving || march.Phase == MarchPhase.Moving)
            TellMap(world, march, before);
        // These are the phases in which it held a tile, so the tile it stood on must be drawn
        // anew. An army leaving a field marks that field here, and one that arrives marks its
        // target below.
        if (was is not (MarchPhase.Moving or MarchPhase.Home or MarchPhase.Rallied))
            world.Land.MarkChanged(before.To);
        if (march.IsHolding)
            world.Land.MarkChanged(march.Target);
    }

    private static void TellOwner(Player owner, March march, MarchPhase was)
    {
        // The new record comes first, so that the client's panel is never empty in between.
        if (march.Phase == MarchPhase.Moving)
            owner.Push("onRefreshMarch", Moving(owner.World, march));
        else if (march.Phase == MarchPhase.Gathering)
            owner.Push("onStartGathering", Gatherers(owner.World, march));

        // In the same phase, as when a moving march is turned, the new record takes the place of
        // the old one under the same id, and nothing has to be closed.
        if (was == march.Phase)
            return;
        if (was == MarchPhase.Moving)
            owner.Push("onRefreshMarch", new { march.Id, time_left = 0 });
        else if (was == MarchPhase.Gathering)
            owner.Push("onFinishGathering", new { gatheringId = march.Id });
    }

    private static void TellMap(World world, March march, Leg before)
    {
        // Both legs count, so that someone who watches only the old route also learns that the
        // march has left it.
        var watched =
            from id in world.Online.SelectMany(viewer => world.Followed(viewer, Topic.Cells))
            let cell = Cell.FromId(id)
            where march.Leg.Passes(cell) || before.Passes(cell)
            select Topic.Of(cell);
        // A march that still moves goes out as a full record; one that has stopped goes out as a
        // time_left of 0.
        world.Publish(
            watched.ToList(),
            "onMap",
            _ => new
            {
                refreshMarch = march.Phase == MarchPhase.Moving
                    ? OnMap(world, march)
                    : (object)
                        new
                        {
                            march.Id,
                            time_left = 0,
                            reason = "cancel",
                        },
            },
            state: (nameof(March), march.Id)
        );
    }

    /// <summary>
    /// SecondsLeft is at least 1, so even a march that is due this instant can't be mistaken for
    /// one that has ended.
    /// </summary>
    private static JsonObject Way(World world, March march) =>
        new JsonObject().Merge(
            new
            {
                march.Id,
                march.Type,
                xStart = march.Leg.From.X,
                yStart = march.Leg.From.Y,
                xFinish = march.Leg.To.X,
                yFinish = march.Leg.To.Y,
                real_time = march.Leg.Seconds,
                time_left = march.Leg.SecondsLeft(world.Present),
                march.CommanderId,
            }
        );

    /// <summary>
    /// Shows the owner the march's own troops only, while OnMap adds those of its followers.
    /// </summary>
    private static JsonObject Moving(World world, March march) =>
        Way(world, march).Merge(new { march.Troops, hero = HeroOf(march) });

    /// <summary>
    /// Followers in a rally are in phase Rallied, which Passing leaves out, so their troops are
    /// shown with the march they follow.
    /// </summary>
    private static JsonObject OnMap(World world, March march)
    {
        var owner = world.Summary(march.OwnerId);
        return Way(world, march)
            .Merge(
                new
                {
                    march.UpdatedAt,
                    userId = owner.Id,
                    userName = owner.Name,
                    userAllianceId = owner.AllianceId,
                    userAllianceAcronym = world.AcronymOf(owner),
                    userCountryCode = owner.CountryCode,
                    owner.AvatarId,
                    troops = world.TroopsBehind(march),
                }
            );
    }

    private static object Gatherers(World world, March march)
    {
        // Needs a harvest, which a march in phase Gathering must have. With a goal of 1000 at 3 a
        // second the work takes 334 seconds; after 100 of them current_amount is 300 and speed is
        // 700 / 234, about 2.99, so that the client's count reaches the goal just as the time is
        // up.
        var harvest = march.Harvest!;
        return new
        {
            march.Id,
            march.Target.X,
            march.Target.Y,
            k = march.Target.KingdomId,
            resource_type = harvest.Field.Type,
            resourceLevel = harvest.Field.Level,
            world.Peek<Hoard>(march.Target.Id)?.Items,
            speed = harvest.PaceFrom(world.Present),
            current_amount = harvest.AmountAt(world.Present),
            total_amount = harvest.Goal,
            real_time = (int)harvest.Duration.TotalSeconds,
            time_left = (int)
                Math.Max(1, Math.Ceiling((harvest.StartedAt + harvest.Duration - world.Present).TotalSeconds)),
            userAllianceId = world.Summary(march.OwnerId).AllianceId,
            march.Troops,
            hero = HeroOf(march),
            march.CommanderId,
        };
    }

    /// <summary>
    /// Both callers check IsInBattle first, which rules out rallies, so there are no followers'
    /// troops to add.
    /// </summary>
    private static object Army(March march) =>
        new
        {
            march.Id,
            location = march.Target.Id,
            troops = new { amounts = march.Troops },
            hero = HeroOf(march),
            march.CommanderId,
        };

    // The client asks only whether there is one.
    private static object? HeroOf(March march) => march.HasLord ? new { id = march.OwnerId } : null;
}
