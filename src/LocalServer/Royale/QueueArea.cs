/*
 * Gathers players for an arena match and starts it once the places are filled. Using a ticket
 * leads to Join, which adds an Entry to the world's ArenaQueue and sets a timer of one second. On
 * each tick TakeTurn first withdraws those who can no longer go, then either counts in one more
 * lord or hands the armies to MatchesArea.Start through StartMatch. The timer and the queue last
 * until a tick finds no human waiting.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Events;
using Zund.LocalServer.Items;
using Zund.LocalServer.Map;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Royale;

/// <summary>The way into a match. Humans wait together, and each second a lord takes one of the other places.</summary>
public sealed class QueueArea : Area
{
    private const string Turn = "arenaQueue";

    /// <summary>
    /// TicketId is the item that was used, kept so that Withdraw can return that same one. Troops
    /// become the player's army in the match.
    /// </summary>
    public sealed record Entry(int PlayerId, int TicketId, TroopSet Troops);

    public sealed class ArenaQueue
    {
        /// <summary>
        /// In order of joining, which decides who gets a place when more wait than a match can
        /// take.
        /// </summary>
        public List<Entry> Humans { get; init; } = [];

        /// <summary>Who they are is settled only as the match starts.</summary>
        public int Lords { get; set; }

        /// <summary>
        /// Capped, because humans can still join after lords have filled the places: with 10
        /// places, 3 humans and 8 lords read as 10.
        /// </summary>
        public int Count => Math.Min(Humans.Count + Lords, Table.Players);
    }

    private static ArenaTable Table => ArenaTable.Instance;

    public override void Register(Registry on)
    {
        on.ItemEffect("arenaTicket", Join);
        on.Route("city.eventHandler.leaveQueue", request => Withdraw(request.Player));
        on.WorldTimer(Turn, (world, _) => TakeTurn(world));
    }

    // Whoever waited has closed the game meanwhile, perhaps a week ago.
    public override void Started(World world)
    {
        // The copy is needed because Withdraw removes entries from the list. The emptied queue and
        // its timer go at the next tick.
        foreach (var entry in world.Find<ArenaQueue>()?.Humans.ToList() ?? [])
            Withdraw(world.GetPlayer(entry.PlayerId));
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        if (player.World.Peek<ArenaQueue>() is { } queue && queue.Humans.Exists(entry => entry.PlayerId == player.Id))
            state["arenaQueue"] = Wire.ToJson(new { queue.Count });
    }

    /// <summary>
    /// The event must outlast the blocked time: if that is 60 seconds, an event with exactly 60
    /// left is already closed.
    /// </summary>
    private static bool IsOpen(DateTimeOffset now) =>
        Calendar
            .Running(now)
            .Any(running =>
                running.Kind == EventKind.Royale && running.FinishAt > now.AddSeconds(Table.BlockQueueSeconds)
            );

    /// <summary>Why a player's castle cannot go to the arena now; null when it can.</summary>
    private static string? Hindrance(World world, int playerId) =>
        world.IsInMatch(playerId) ? "ServerAlreadyInProgress"
        : world.PeekPlayer<KingdomPass>(playerId) is not null ? "ServerArenaAbroad"
        : world.MarchesOf(playerId).Count > 0 ? "ServerTroopsAreOut"
        : Fighting.At(world, world.Summary(playerId).Castle) is not null ? "ServerCastleUnderAttack"
        : null;

    private static void Join(ItemUse use)
    {
        var (player, world, troops) = (use.Player, use.Player.World, TroopSet.Read(use.Request.Object("troops")));
        var queue = world.Get<ArenaQueue>();
        // The army must have exactly this size; a smaller one is refused too.
        Require(troops.Total == Table.Troops);
        Require(
            troops.Groups.All(group => group.Troop.Tier == ArenaTable.TroopTier && TroopTable.IsInUse(group.Troop))
        );
        Require(player.Get<Town>().CastleLevel >= Table.CastleLevel, "RequirementsNotMet");
        Require(IsOpen(player.Now), "ServerArenaClosed");
        Require(!queue.Humans.Exists(entry => entry.PlayerId == player.Id), "ServerAlreadyInProgress");
        // Checked again on each tick, since a march or a fight may begin while he waits.
        if (Hindrance(world, player.Id) is { } reason)
            Refuse(reason);
        queue.Humans.Add(new(player.Id, use.Item.Id, troops));
        world.Timers.Repeat(Turn, TimeSpan.FromSeconds(1));
        Announce(world, queue);
    }

    /// <summary>He gets his ticket back.</summary>
    private static void Withdraw(Player player)
    {
        var humans = player.World.Get<ArenaQueue>().Humans;
        var entry = humans.Find(entry => entry.PlayerId == player.Id) ?? throw Refuse("ServerArenaNotWaiting");
        humans.Remove(entry);
        player.Award(entry.TicketId);
    }

    private static void TakeTurn(World world)
    {
        var queue = world.Get<ArenaQueue>();
        // Works on a copy of the ids, as Withdraw shortens the list.
        foreach (var id in queue.Humans.ConvertAll(entry => entry.PlayerId))
        {
            if (EndOfWait(world, queue, id) is not { } reason)
                continue;
            Withdraw(world.GetPlayer(id));
            world.Push(id, "onRemoveFromQueue", new { reason });
        }
        // Lords alone do not keep a queue going. Their count goes with it, so the next queue
        // starts from none.
        if (queue.Humans.Count == 0)
        {
            world.Remove<ArenaQueue>();
            world.Timers.Cancel(Turn);
            return;
        }
        var idle = world.Lords.Where(lord => Hindrance(world, lord.Id) is null).Select(lord => lord.Id).ToArray();
        // With 10 places and 2 humans, eight ticks bring in 8 lords and the ninth starts the
        // match. If fewer lords are idle than were counted, the count drops to those who are and
        // the wait goes on.
        if (queue.Count < Table.Players || idle.Length < queue.Lords)
        {
            queue.Lords = Math.Min(queue.Lords + 1, idle.Length);
            Announce(world, queue);
        }
        else
            StartMatch(world, queue, idle);
    }

    /// <summary>
    /// Being offline costs a player his place only once the queue is full; until then he may come
    /// back.
    /// </summary>
    private static string? EndOfWait(World world, ArenaQueue queue, int playerId) =>
        !IsOpen(world.Now) || queue.Count >= Table.Players && !world.IsOnline(playerId)
            ? "ServerArenaClosed"
            : Hindrance(world, playerId);

    private static void StartMatch(World world, ArenaQueue queue, int[] idleLords)
    {
        var taken = world.PeekAll<Match>().Select(match => match.Ground);
        // A ground holds one match at a time, and zones compare by value. If all are taken, the
        // queue stays as it is and the next tick tries again.
        if (Match.Grounds.Except(taken).FirstOrDefault() is not { } ground)
            return;
        world.Random.Shuffle(idleLords);
        var humans = queue.Humans.Take(Table.Players).ToList();
        var armies = humans.ToDictionary(entry => entry.PlayerId, entry => entry.Troops);
        foreach (var id in idleLords.Take(Table.Players - humans.Count))
            armies[id] = RivalsArea.ChooseTroops(world.Random);
        // Removes just those taken from the front. Anyone beyond the last place keeps waiting,
        // with the lords counted from 0 again.
        queue.Humans.RemoveRange(0, humans.Count);
        queue.Lords = 0;
        MatchesArea.Start(world, ground, armies);
    }

    private static void Announce(World world, ArenaQueue queue) =>
        queue.Humans.ForEach(entry => world.Push(entry.PlayerId, "onRefreshQueue", new { queue.Count }));
}
