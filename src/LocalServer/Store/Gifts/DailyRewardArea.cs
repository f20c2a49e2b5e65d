/*
 * Counts the days in a row on which a player was present and gives one item for each. BeginDay
 * moves the streak on, called at login and, for players who stay online, by a world timer every
 * six hours. Collect hands out the current day's item; one left uncollected is given when the next
 * day begins.
 */
using Zund.LocalServer.Items;
using Zund.LocalServer.Quests;

namespace Zund.LocalServer.Store;

/// <summary>A gift for each day in a row on which the player has been there.</summary>
public sealed class DailyRewardArea : Area
{
    public sealed class Streak
    {
        public DateOnly LastDay { get; set; }
        public DateTimeOffset LastVisit { get; set; }
        public int Days { get; set; }
        public bool IsCollected { get; set; }
        public bool HasLiked { get; set; }
    }

    private const int DaysShown = 9;
    private const string Presence = "dailyRewardRenews";

    // Whoever comes every evening around midnight, UTC, may miss a date.
    private static readonly TimeSpan Patience = TimeSpan.FromHours(36);

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.collectDailyBonus", Collect);
        on.WorldTimer(Presence, (world, _) => world.Online.ConvertAll(world.GetPlayer).ForEach(StayOn));
    }

    // Not only at midnight, as a long visit counts from its end, or nearly so.
    public override void Started(World world) => world.Timers.RepeatByTheClock(Presence, TimeSpan.FromHours(6));

    public override void LoggedIn(Player player) => BeginDay(player);

    private static void StayOn(Player player)
    {
        BeginDay(player);
        player.Push("onRefreshDailyBonus", Describe(player));
    }

    private static void BeginDay(Player player)
    {
        var (streak, today) = (player.Get<Streak>(), DateOnly.FromDateTime(player.Now.UtcDateTime));
        // Must be worked out before LastVisit is overwritten, or it would always be true. Visits
        // at 23:50 on the 1st and 00:10 on the 3rd skip a date but lie only 24 hours 20 minutes
        // apart, so the streak goes on.
        var goesOn = today == streak.LastDay.AddDays(1) || player.Now <= streak.LastVisit + Patience;
        streak.LastVisit = player.Now;
        // The visit above is recorded even when the date has not changed; the streak itself moves
        // at most once a date.
        if (today <= streak.LastDay)
            return;
        // Zero days means the player has never had a day, so there is no earlier gift to hand over
        // and no DayBegan to raise.
        var isFirstDay = streak.Days == 0;
        // Needs the old day count, so it comes before the streak moves on.
        if (!isFirstDay && !streak.IsCollected)
            Reward.GiveRest(player, "DailyRewardTitle", [new() { Items = { [ItemOf(streak.Days)] = 1 } }]);
        streak.Days = goesOn ? streak.Days + 1 : 1;
        (streak.LastDay, streak.IsCollected) = (today, false);
        if (!isFirstDay)
            player.Raise(new DayBegan(streak.Days));
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(new { dailyBonus = Describe(player) });

    // The client numbers the days rightly only with at most one before today.
    private static object Describe(Player player)
    {
        var streak = player.Get<Streak>();
        // On day 1 this lists days 1 to 9, on day 5 days 4 to 12.
        var rewards = Enumerable
            .Range(Math.Max(1, streak.Days - 1), DaysShown)
            .Select(day => new { day, itemId = $"{ItemOf(day)}" });
        return new
        {
            rewards,
            daysInARow = streak.Days,
            rewardId = streak.Days,
            available = !streak.IsCollected,
        };
    }

    /// <summary>
    /// Days count from 1 and the gifts repeat: after the last one, the next day starts again at
    /// index 0. Callers must not pass day 0.
    /// </summary>
    private static int ItemOf(int day) => GiftTable.Instance.Daily[(day - 1) % GiftTable.Instance.Daily.Length];

    private static void Collect(Request request)
    {
        var streak = request.Player.Get<Streak>();
        Require(streak is { Days: > 0, IsCollected: false }, "ServerAlreadyCollected");
        // HasLiked is not reset with a new day or a broken streak, so a like doubles a gift once
        // per player.
        var isFirstLike = request.Flag("facebookLike") && !streak.HasLiked;
        // A video and a first like together still give two items, and the like is used up all the
        // same.
        request.Player.Get<Inventory>().Give(ItemOf(streak.Days), request.Flag("videoAd") || isFirstLike ? 2 : 1);
        (streak.IsCollected, streak.HasLiked) = (true, streak.HasLiked || isFirstLike);
    }
}
