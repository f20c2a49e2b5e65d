/*
 * Shows garrisons to those who sent them and those who host them, and sends them home on release,
 * on recall or when a player leaves his alliance. Nothing here keeps a list of garrisons: they are
 * filtered from the world's marches whenever they are needed. Tell hears of each change of a march
 * and pushes news to the owner and the host. A Post is stored as a march settles and removed as it
 * leaves, so that the owner can still be told which place it left.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Wonders;

namespace Zund.LocalServer.Alliances;

/// <summary>Garrisons as their owners and their hosts see them, and the ways to end one.</summary>
public sealed class EmbassyArea : Area
{
    /// <summary>Where a garrison stands, under its march's id: the march itself forgets that as it leaves.</summary>
    /// <param name="HostId">0 in a wonder.</param>
    private sealed record Post(Tile Tile, int HostId, int? WonderType);

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.getTargetEmbassy", Inspect);
        on.Route(
            "city.cityHandler.releaseReinforcements",
            request => SendHome(request.World, GuestsOf(request.World, request.PlayerId))
        );
        on.Route("city.cityHandler.recallReinforcements", Recall);
        on.WorldEvent<MarchChanged>(Tell);
        // Leaving ends both sides: the guests in his castle and his own troops that stand
        // elsewhere.
        on.Event<AllianceLeft>(
            (player, _) => SendHome(player.World, [.. GuestsOf(player.World, player.Id), .. GarrisonsOf(player)])
        );
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        var world = player.World;
        // These marches still stand, so their posts can be worked out anew instead of being looked
        // up.
        var activeMarches = GarrisonsOf(player).ConvertAll(march => DescribeSent(world, march, PostOf(world, march)));
        state.Merge(new { embassy = Describe(player), reinforcements = new { activeMarches } });
    }

    /// <summary>An embassy, or anything else that holds garrisons, as the client reads it.</summary>
    /// <param name="level">0 for a castle without an embassy.</param>
    public static JsonObject Describe(int level, long troopCapacity, List<March> guests, List<March>? away = null)
    {
        var (received, sent) = (TroopsOf(guests), TroopsOf(away ?? []));
        return new JsonObject().Merge(
            new
            {
                level,
                troopCapacity,
                reinforcements = new { received, sent },
                totalReinforcements = new { received = received.Total, sent = sent.Total },
            }
        );
    }

    internal static long CapacityOf(Player host) =>
        host.Get<Town>().Total(BuildingType.Embassy, BuildingStat.TotalReinforceCapacity);

    /// <summary>The reinforcements in a player's castle, and those on their way there.</summary>
    internal static List<March> BoundFor(World world, int hostId) =>
        world.AllMarches().FindAll(march => march.Type == MarchType.Reinforce && march.TargetPlayerId == hostId);

    /// <summary>
    /// Narrower than BoundFor, which also counts marches still on their way; use that one to reckon
    /// free room.
    /// </summary>
    private static List<March> GuestsOf(World world, int hostId) =>
        BoundFor(world, hostId).FindAll(march => march.Phase == MarchPhase.Garrisoned);

    private static List<March> GarrisonsOf(Player player) =>
        player.World.MarchesOf(player.Id).FindAll(march => march.Phase == MarchPhase.Garrisoned);

    private static void SendHome(World world, List<March> garrisons) =>
        world.Open(garrisons).ForEach(garrison => garrison.GoHome());

    private static object Inspect(Request request)
    {
        // The site may be null on an empty tile. A wonder is answered at once, without the checks
        // on ally and kingdom that a castle must pass.
        var (world, site) = (request.World, request.World.Land.At(Tile.Read(request)));
        if (site is { Kind: SiteKind.Wonder })
            return Garrisoning.Describe(world, site.Tile, request.PlayerId);
        Require(site is { Kind: SiteKind.Castle }, "ServerNoSuchTarget");
        // For a castle, site.Type is the id of the player who lives there; for a wonder it is the
        // wonder's type.
        Require(world.Summary(site.Type).IsAllyOf(world.Summary(request.PlayerId)), "ServerTargetIsNoAlly");
        Require(site.Tile.KingdomId == world.Summary(request.PlayerId).Castle.KingdomId, "ServerOtherKingdom");
        var host = world.GetPlayer(site.Type);
        // An ally sees marches on their way counted as received, unlike the host in his own
        // embassy. What the host has sent elsewhere is not passed on, so it reads as none.
        return Describe(host.Get<Town>().LevelOf(BuildingType.Embassy), CapacityOf(host), BoundFor(world, host.Id));
    }

    private static void Recall(Request request)
    {
        // With a wonderId the host is 0 and the tile must match as well, since garrisons in
        // different wonders share that 0. Without one, playerId is required and picks the garrison
        // by its host alone.
        var wonderId = request.OptionalInt("wonderId");
        var hostId = wonderId is null ? request.Int("playerId", min: 1) : 0;
        var garrison = GarrisonsOf(request.Player)
            .Find(march => march.TargetPlayerId == hostId && (wonderId is null || march.Target.Id == wonderId));
        request.World.Open(garrison ?? throw Refuse("ServerNoSuchTarget")).GoHome();
    }

    private static void Tell(World world, MarchChanged change)
    {
        // An arrival is (false, true), a departure (true, false), and (true, true) a change to a
        // garrison that stays. Anything else is no concern of an embassy.
        var (march, stood, stands) = (
            change.March,
            change.Was == MarchPhase.Garrisoned,
            change.March.Phase == MarchPhase.Garrisoned
        );
        if (!stood && !stands)
            return;
        // A march that stood before uses its stored post, because its target may no longer be the
        // place it stood. An arrival, or a garrison with no post stored, gets one made from the
        // march.
        var post = (stood ? world.Find<Post>(march.Id) : null) ?? world.Set(PostOf(world, march), march.Id);
        // Only the stored copy goes; the local one still serves the messages below.
        if (!stands)
            world.Remove<Post>(march.Id);
        world.Push(
            march.OwnerId,
            stood ? "onRefreshReinforcementsSent" : "onReinforcementsSent",
            DescribeSent(world, march, post)
        );
        // A wonder has no host to tell.
        if (post.HostId == 0 || !world.IsOnline(post.HostId))
            return;
        // Guests who leave together are announced once, with the last of them.
        var news =
            !stood ? "onReinforcementsReceived"
            : GuestsOf(world, post.HostId).Count == 0 ? "onReinforcementsReleased"
            : "onRefreshEmbassy";
        world.Push(post.HostId, news, Describe(world.GetPlayer(post.HostId)));
    }

    /// <summary>
    /// Only right while the march still stands there, as it reads the march's present target.
    /// </summary>
    private static Post PostOf(World world, March garrison) =>
        new(
            garrison.Target,
            garrison.TargetPlayerId,
            world.Land.At(garrison.Target) is { Kind: SiteKind.Wonder } wonder ? wonder.Type : null
        );

    private static JsonObject Describe(Player host) =>
        Describe(
            host.Get<Town>().LevelOf(BuildingType.Embassy),
            CapacityOf(host),
            GuestsOf(host.World, host.Id),
            GarrisonsOf(host)
        );

    private static object DescribeSent(World world, March march, Post post)
    {
        // In a wonder there is no host to find, so the owner himself is named. A departed march is
        // sent with a troopCount of 0, though its Troops are still listed.
        var host = world.FindSummary(post.HostId) ?? world.Summary(march.OwnerId);
        return new
        {
            player = host.Name,
            playerId = host.Id,
            allianceAcronym = world.AcronymOf(host),
            troopCount = march.Phase == MarchPhase.Garrisoned ? march.Troops.Total : 0,
            march.Troops,
            k = post.Tile.KingdomId,
            post.Tile.InKingdom.X,
            post.Tile.InKingdom.Y,
            wonderId = post.WonderType is null ? (int?)null : post.Tile.Id,
            post.WonderType,
            march.CommanderId,
        };
    }

    /// <summary>
    /// Adds up into a new set, so no march's own troops are changed.
    /// </summary>
    private static TroopSet TroopsOf(List<March> marches)
    {
        TroopSet troops = [];
        marches.ForEach(march => troops.Add(march.Troops));
        return troops;
    }
}
