/*
 * Pushes a rally's state to the humans it concerns and describes it for a player's initial state.
 * Rally.Told is the shared record of who has been shown it and on which side: Announce works out
 * the audience, sends the differences and stores the result, and the other pushes go by that
 * record, so it has to run first. What a viewer sees depends on his side: the rally's alliance
 * gets the marches in it, the others those that defend its target. Whole gives the full picture,
 * Progress the changing figures and Ending the withdrawal.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Battles;

namespace Zund.LocalServer.Marches;

/// <summary>A rally as its alliance and those whom it threatens are told of it.</summary>
internal static class RallyNews
{
    private const string RallyPush = "onRefreshRally";
    /// <summary>
    /// Sent as waitingFor once the rally is under way, in place of the number of stragglers.
    /// </summary>
    private const int HasSetOut = 255;

    /// <summary>
    /// Told decides both whether a player gets a rally and in which list, so this agrees with what
    /// was last announced to him.
    /// </summary>
    public static object DescribeAll(Player player)
    {
        var known = player
            .World.PeekAll<Rally>()
            .Where(rally => rally.Told.ContainsKey(player.Id))
            .ToLookup(rally => rally.Told[player.Id]);
        return new
        {
            rallies = known[true].Select(rally => Whole(player.World, rally, player.Id)),
            defensiveRallies = known[false].Select(rally => Whole(player.World, rally, player.Id)),
        };
    }

    /// <summary>The humans whom it concerns now; true for those on its side.</summary>
    public static Dictionary<int, bool> Audience(World world, Rally rally)
    {
        // Without a holder only the rally's alliance is left. The side depends on the alliance
        // alone, so even the holder gets true if he belongs to it.
        var holder = world.FindSummary(world.GoalOf(rally).HolderOf(world, rally.Target));
        return world
            .HumanIds.Select(world.Summary)
            .Where(human =>
                human.AllianceId == rally.AllianceId || human.Id == holder?.Id || holder?.IsAllyOf(human) == true
            )
            .ToDictionary(human => human.Id, human => human.AllianceId == rally.AllianceId);
    }

    /// <summary>Tells those who should know of it and do not, and takes it away from those who no longer should.</summary>
    public static void Announce(World world, Rally rally)
    {
        // Except compares id and side together. A human told as (7, false) who is now (7, true)
        // appears in both differences: he gets the ending first and then the whole rally from his
        // new side. In the reverse order the ending would come last. For a new rally Told is
        // empty, so the entire audience gets the whole.
        var audience = Audience(world, rally);
        foreach (var (id, _) in rally.Told.Except(audience))
            world.Push(id, RallyPush, Ending(rally));
        foreach (var (id, _) in audience.Except(rally.Told))
            world.Push(id, RallyPush, Whole(world, rally, id));
        rally.Told = audience;
    }

    public static void TellProgress(World world, Rally rally)
    {
        foreach (var id in rally.Told.Keys)
            world.Push(id, RallyPush, Progress(world, rally, id));
    }

    public static void TellOfMember(World world, Rally rally, March march, bool hasLeft = false)
    {
        // The other side is shown its own reinforcements instead.
        foreach (var (id, _) in rally.Told.Where(told => told.Value))
            TellOfMember(world, id, rally, march, hasLeft);
        // Both sides get this, since the number of stragglers and the hero are also part of what
        // the threatened side is shown.
        TellProgress(world, rally);
    }

    /// <summary>
    /// The rally's own side is left out, because its figures count only the marches in the rally
    /// and a defender does not change them.
    /// </summary>
    public static void TellOfReinforcement(World world, Rally rally, March march, bool hasLeft)
    {
        foreach (var (id, _) in rally.Told.Where(told => !told.Value))
        {
            TellOfMember(world, id, rally, march, hasLeft);
            world.Push(id, RallyPush, Progress(world, rally, id));
        }
    }

    /// <summary>
    /// Needs only Told and the owner's id, so it still works after the rally has been removed from
    /// the world.
    /// </summary>
    public static void TellEnd(World world, Rally rally)
    {
        foreach (var id in rally.Told.Keys)
            world.Push(id, RallyPush, Ending(rally));
    }

    /// <summary>Whether a march stands at the rally's target to defend it, or is on its way to.</summary>
    public static bool Defends(March march, Rally rally) =>
        march.Target == rally.Target.Tile
        && (march.Phase == MarchPhase.Garrisoned || march is { Type: MarchType.Reinforce, IsOutbound: true });

    private static void TellOfMember(World world, int viewerId, Rally rally, March march, bool hasLeft) =>
        world.Push(
            viewerId,
            "onRefreshRallyMember",
            new
            {
                rallyId = rally.OwnerId,
                member = Member(world, march),
                isRemoved = hasLeft ? true : (bool?)null,
            }
        );

    private static object Ending(Rally rally) => new { cancelled = true, owner = new { id = rally.OwnerId } };

    /// <summary>
    /// The side comes from the viewer's present alliance and not from Told, so the two can differ
    /// until the next Announce.
    /// </summary>
    private static List<March> MembersSeenBy(World world, Rally rally, int viewerId) =>
        IsOnItsSide(world, rally, viewerId)
            ? rally.Marches(world)
            : world.AllMarches().FindAll(march => Defends(march, rally));

    private static bool IsOnItsSide(World world, Rally rally, int playerId) =>
        world.Summary(playerId).AllianceId == rally.AllianceId;

    /// <summary>
    /// For the rally's side, troopsRallied also counts marches still on their way. With three
    /// joiners of whom one is outbound, waitingFor is 1, and after the start it is 255. The hero
    /// depends on the first march alone, which is the caller's; an empty list gives null.
    /// </summary>
    private static JsonObject Progress(World world, Rally rally, int viewerId) =>
        new JsonObject().Merge(
            new
            {
                owner = new { id = rally.OwnerId },
                troopsRallied = MembersSeenBy(world, rally, viewerId).Sum(march => march.Troops.Total),
                waitingFor = rally.HasSetOut ? HasSetOut : rally.Stragglers(world),
                hero = rally.Marches(world) is [{ HasLord: true }, ..] ? new { id = rally.OwnerId } : null,
            }
        );

    private static JsonObject Whole(World world, Rally rally, int viewerId)
    {
        var owner = world.Summary(rally.OwnerId);
        var whole = Progress(world, rally, viewerId);
        // Replaces the bare owner that Progress has set, so the id must be given again here.
        whole["owner"] = Party(world, owner)
            .Merge(
                new
                {
                    owner.Id,
                    owner.Castle.X,
                    owner.Castle.Y,
                    k = owner.Castle.KingdomId,
                    coordinates = owner.Castle.InKingdom,
                }
            );
        // Capacity and members follow the same side: attackers see the rally's own limit,
        // defenders the room for reinforcements, which is 0 unless the goal overrides it.
        return whole.Merge(
            new
            {
                troopsCapacity = IsOnItsSide(world, rally, viewerId)
                    ? rally.Capacity
                    : world.GoalOf(rally).RoomForDefenders(world, rally.Target),
                rally.Minutes,
                startAt = rally.StartsAt,
                target = Target(world, rally),
                members = MembersSeenBy(world, rally, viewerId).Select(march => Member(world, march)),
            }
        );
    }

    private static object Target(World world, Rally rally)
    {
        var (site, goal) = (rally.Target, world.GoalOf(rally));
        // An unheld site starts from an empty object and then carries only the fields of the site
        // itself.
        var item = world.FindSummary(goal.HolderOf(world, site)) is { } holder ? Party(world, holder) : [];
        // For a castle, Type is the id of the player who owns it, so he is the target; other sites
        // go by their tile.
        return new
        {
            id = goal.Kind == BattleTarget.Player ? site.Type : site.Tile.Id,
            item = item.Merge(
                new
                {
                    type = $"{goal.Kind}",
                    site.Level,
                    ownType = goal.Kind == BattleTarget.Wonder ? site.Type : (int?)null,
                }
            ),
            coordinates2D = site.Tile,
            coordinates3D = new
            {
                site.Tile.InKingdom.X,
                site.Tile.InKingdom.Y,
                k = site.Tile.KingdomId,
            },
        };
    }

    private static JsonObject Party(World world, PlayerSummary player)
    {
        var alliance = world.Peek<Alliance>(player.AllianceId);
        return new JsonObject().Merge(
            new
            {
                player.Name,
                player.AvatarId,
                player.AllianceId,
                player.AllianceRank,
                allianceName = alliance?.Name,
                allianceAcronym = alliance?.Acronym,
            }
        );
    }

    private static object Member(World world, March march)
    {
        var player = world.Summary(march.OwnerId);
        // The caller's march never counts as on its way, even after the rally has set out, so only
        // joiners and reinforcements can show a travel time.
        var isOnItsWay = march is { IsOutbound: true, Type: not MarchType.Rally };
        return new
        {
            player = new
            {
                player.Id,
                player.Name,
                player.Castle.X,
                player.Castle.Y,
            },
            march.Troops,
            march.CommanderId,
            march = isOnItsWay
                ? new
                {
                    march.Id,
                    realTime = march.Leg.Seconds,
                    finishAt = march.Leg.EndsAt,
                }
                : null,
        };
    }
}
