/*
 * Keeps a list of blocked user ids with each player, which two routes change and the initial state
 * shows to the client. Other code asks HasBlocked before it lets one player reach another.
 */
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Chat;

/// <summary>A blocked player can send no mail or invitation. What he says to many, the client masks.</summary>
public sealed class BlockingArea : Area
{
    private const int MostBlocked = 200;

    public sealed class BlockList
    {
        public List<int> UserIds { get; init; } = [];
    }

    /// <summary>
    /// One-sided: it looks only in playerId's own list. Without a list the comparison with true
    /// yields false.
    /// </summary>
    public static bool HasBlocked(World world, int playerId, int otherId) =>
        world.PeekPlayer<BlockList>(playerId)?.UserIds.Contains(otherId) == true;

    public override void Register(Registry on)
    {
        on.Route("city.messagesHandler.blockUser", Block);
        on.Route("city.messagesHandler.unblockUser", Unblock);
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(
            new
            {
                blockedUsers = from id in player.Peek<BlockList>()?.UserIds ?? []
                let user = player.World.Summary(id)
                select new
                {
                    // Only ids are stored, so name and acronym are looked up afresh and follow
                    // later changes.
                    id,
                    userName = user.Name,
                    allianceAcronym = player.World.AcronymOf(user),
                },
            }
        );

    private static void Block(Request request)
    {
        var (id, blocked) = (request.Int("userId"), request.Player.Get<BlockList>().UserIds);
        // Below the limit, blocking the same user again succeeds and changes nothing.
        Require(id != request.PlayerId && request.World.Exists(id) && blocked.Count < MostBlocked);
        if (!blocked.Contains(id))
            blocked.Add(id);
    }

    /// <summary>
    /// Remove returns false for an id that is not in the list, so that request is refused.
    /// </summary>
    private static void Unblock(Request request) =>
        Require(request.Player.Get<BlockList>().UserIds.Remove(request.Int("userId")));
}
