/*
 * Shortens a timer in return for a watched video. Claim turns the claim's word into a timer's
 * kind, checks the time since the last view, takes off a share of what is left and records the
 * view. Configure sends the client the same rules that Claim applies.
 */
namespace Zund.LocalServer.Store;

/// <summary>Time off a timer for a video that was watched.</summary>
public sealed class VideosArea : Area
{
    public sealed class Viewing
    {
        public DateTimeOffset? LastView { get; set; }
    }

    /// <summary>The timers' kinds, by the word that a claim has for them.</summary>
    private static readonly Dictionary<string, string> Timers = new(
        (
            (string[])
                ["upgrade", "upgrade2", "research", "train", "healTroops", "dailyQuest", "allianceQuest", "vipQuest"]
        ).ToDictionary(kind => kind)
    )
    {
        // For these two the claim's word differs from the timer's kind; the words above serve as
        // both.
        ["equipment"] = "upgradeEquipment",
        ["supply"] = "upgradeSupply",
    };

    private static GiftTable.Videos Rules => GiftTable.Instance.VideoAds;

    public override void Register(Registry on) => on.Route("city.cityHandler.rewardVideoAdd", Claim);

    public override void Configure(JsonObject config) => config.Merge(new { videoAds = Rules });

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(new { ads = player.Find<Viewing>() });

    private static void Claim(Request request)
    {
        var (player, viewing) = (request.Player, request.Player.Get<Viewing>());
        var kind = Timers.GetValueOrDefault(request.Text("speedUpType")) ?? throw Refuse(InvalidRequest);
        // Before the first view LastView is null, the comparison is false, and the claim passes.
        Require(!(player.Now < viewing.LastView?.AddSeconds(Rules.Interval)), "ServerVideoTooSoon");
        var left = player.Timers.Find(kind)?.SecondsLeft(player.Now) ?? 0;
        // SpeedUpPercent works as a fraction: 0.2 of 1000 seconds is 200, then kept between Min
        // and Max seconds.
        player.Timers.SpeedUp(
            kind,
            TimeSpan.FromSeconds(Math.Clamp((int)(left * Rules.SpeedUpPercent), Rules.Min, Rules.Max))
        );
        viewing.LastView = player.Now;
    }
}
