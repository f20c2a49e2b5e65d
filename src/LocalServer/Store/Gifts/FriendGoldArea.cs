/*
 * Runs gold gifts between a player and his friends over three client routes: list, send and
 * collect. Send stamps the time in Sent and starts a timer under the friend's id; when it ends,
 * Receive books that friend's return gift and pushes it to the client. The lord's deed leads to
 * the same Receive. Either direction is closed for 24 hours after a gift, while the count of
 * collected gifts goes by UTC date. Code that uses Waiting or Collected gets them through Current,
 * which first drops expired gifts and renews the count.
 */
using Zund.LocalServer.Accounts;
using Zund.LocalServer.City;

namespace Zund.LocalServer.Store;

/// <summary>Gifts of gold between friends, once a day each way. The friends are lords, and they return a gift.</summary>
public sealed class FriendGoldArea : Area
{
    /// <summary>Times by the friend's id.</summary>
    public sealed class FriendGold
    {
        public Dictionary<int, DateTimeOffset> Sent { get; init; } = [];
        public Dictionary<int, DateTimeOffset> Received { get; init; } = [];

        /// <summary>The friends whose last gift has not been collected, the oldest first.</summary>
        public List<int> Waiting { get; init; } = [];
        /// <summary>
        /// The UTC date that Collected belongs to. On any other date, Current sets the count back
        /// to 0.
        /// </summary>
        public DateOnly CollectedOn { get; set; }
        public int Collected { get; set; }
    }

    private const string ReturnGift = "friendGold";

    private static readonly TimeSpan Day = TimeSpan.FromHours(24);

    public override bool ChangesAtMidnight => true;

    public override void Register(Registry on)
    {
        on.Route("city.facebookHandler.getGoldSent", ListSent);
        on.Route("city.facebookHandler.sendGold", Send);
        on.Route("city.facebookHandler.collectGoldReceived", Collect);
        // The timer's id is the friend's id, as Send set it.
        on.Timer(ReturnGift, finished: (player, timer) => Receive(player, player.World.Summary((int)timer.Id)));
        on.LordDeed(ReturnGift, TimeSpan.FromMinutes(20), Lords.Countrymen, (_, human) => ReceiveFromAnyFriend(human));
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        // Current has to come first: it leaves in Waiting only ids that have a time in Received,
        // so the lookup below finds each one.
        var gifts = Current(player);
        var received =
            from id in gifts.Waiting
            let sentOn = gifts.Received[id]
            select new
            {
                senderId = $"{id}",
                sentOn,
                timeLeft = SecondsLeft(player, sentOn),
                collected = "no",
            };
        state.Merge(new { fbGoldReceived = received, fbGoldCollected = gifts.Collected });
    }

    /// <summary>Without the gifts that have expired, and with today's count.</summary>
    private static FriendGold Current(Player player)
    {
        var (gifts, today) = (player.Get<FriendGold>(), DateOnly.FromDateTime(player.Now.UtcDateTime));
        // Only Waiting is trimmed. The times stay in Received, where they decide when a friend may
        // give again.
        gifts.Waiting.RemoveAll(id => !IsRecent(player, gifts.Received, id));
        if (gifts.CollectedOn != today)
            (gifts.CollectedOn, gifts.Collected) = (today, 0);
        return gifts;
    }

    /// <summary>
    /// Rounded up, so half a second left still counts as 1. It reaches 0 exactly 24 hours after the
    /// gift.
    /// </summary>
    private static int SecondsLeft(Player player, DateTimeOffset since) =>
        (int)Math.Ceiling((since + Day - player.Now).TotalSeconds);

    /// <summary>
    /// An id without a time is not recent, so a first gift passes.
    /// </summary>
    private static bool IsRecent(Player player, Dictionary<int, DateTimeOffset> times, int id) =>
        times.TryGetValue(id, out var time) && SecondsLeft(player, time) > 0;

    private static bool IsConnected(Player player) =>
        player.World.Peek<AccountBook>()?.LoginIdOf(player.Id, AccountBook.Facebook) is not null;

    private static object ListSent(Request request)
    {
        var (player, sent) = (request.Player, request.Player.Get<FriendGold>().Sent);
        return new
        {
            goldSent = from id in sent.Keys
            where IsRecent(player, sent, id)
            select new { receiverId = $"{id}", timeLeft = SecondsLeft(player, sent[id]) },
        };
    }

    private static void Send(Request request)
    {
        var (player, sent) = (request.Player, request.Player.Get<FriendGold>().Sent);
        var friends = FriendsArea.PlayingFriends(request.World).Select(friend => friend.Id).ToHashSet();
        Require(IsConnected(player));
        foreach (var id in request.Ints("fbUsers"))
        {
            // Each id is stamped before the next is checked, so an id that comes twice in one
            // request is refused the second time.
            Require(friends.Contains(id) && !IsRecent(player, sent, id), "GoldMineErrorMessage");
            sent[id] = player.Now;
            // The upper bound is exclusive: the return gift takes 2 to 39 whole minutes.
            player.Timers.Restart(ReturnGift, TimeSpan.FromMinutes(request.World.Random.Next(2, 40)), id: id);
        }
    }

    private static void ReceiveFromAnyFriend(Player player)
    {
        var received = player.Get<FriendGold>().Received;
        // Takes the first friend who has given nothing in the last 24 hours; without one, nothing
        // happens.
        if (
            FriendsArea.PlayingFriends(player.World).FirstOrDefault(friend => !IsRecent(player, received, friend.Id)) is
            { } sender
        )
            Receive(player, sender);
    }

    private static void Receive(Player player, PlayerSummary friend)
    {
        var gifts = Current(player);
        // Both the timer and the lord's deed can bring a gift from the same friend, so the second
        // within 24 hours is dropped silently. This also keeps Waiting free of duplicates, as an
        // id still in it is recent.
        if (!IsConnected(player) || IsRecent(player, gifts.Received, friend.Id))
            return;
        gifts.Received[friend.Id] = player.Now;
        // Added at the end, which keeps the oldest first for Collect.
        gifts.Waiting.Add(friend.Id);
        player.Push(
            "onFbGoldReceived",
            new
            {
                fbSenderId = $"{friend.Id}",
                fbName = friend.Name,
                sentOn = player.Now,
            }
        );
    }

    private static object Collect(Request request)
    {
        var (player, gifts) = (request.Player, Current(request.Player));
        var limit = player.Get<Town>().Total(BuildingType.GoldMine, BuildingStat.TotalCollectionLimit);
        // As many as wait, up to what the gold mines still allow today: with 5 waiting, a limit of
        // 20 and 18 collected, it is 2. Nothing waiting or a used-up limit gives 0 or less, which
        // is refused.
        var count = (int)Math.Min(gifts.Waiting.Count, limit - gifts.Collected);
        Require(count > 0, "ServerAlreadyCollected");
        // The front holds the gifts that would expire soonest. Their times remain in Received, so
        // collecting does not let a friend give again earlier.
        gifts.Waiting.RemoveRange(0, count);
        gifts.Collected += count;
        player.Wallet.AddGold(count * GiftTable.Instance.FriendGold);
        return new { collectCount = count };
    }
}
