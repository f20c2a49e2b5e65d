/*
 * Lets a player ask his alliance to shorten a timer, and others answer. A request lives twice: as
 * an entry on the alliance's HelpBoard and as HelpsRequested on the asker's timer. Ask writes
 * both, and BeforeCommit takes down entries whose timer has ended or no longer asks. HelpAll
 * passes each open request to Give, which notes the helper, shortens the timer and announces the
 * change; Reward then pays the helper up to a daily limit.
 */
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;

namespace Zund.LocalServer.Alliances;

/// <summary>Asking the alliance for help with a timer, and giving it.</summary>
public sealed class HelpArea : Area
{
    /// <summary>The kinds of timer that can be helped.</summary>
    internal static readonly string[] Helpable =
    [
        "upgrade",
        "upgrade2",
        "research",
        "healTroops",
        "upgradeEquipment",
        "upgradeSupply",
    ];

    private static HelpTable Table => HelpTable.Instance;

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.requestHelp", Ask);
        on.Route("city.cityHandler.helpAll", HelpAll);
        // A newcomer is shown at once the requests already on the board that he can answer.
        on.Event<AllianceJoined>((player, _) => Awaiting(player).ForEach(request => Tell(player, request)));
        on.Event<AllianceLeft>((player, left) => Withdraw(player, left.Alliance.Id));
        on.WorldEvent<AllianceDisbanded>((world, gone) => world.Remove<HelpBoard>(gone.AllianceId));
        on.Migration(
            "sharedHelpRequests",
            world =>
                world.Players.ToList().ForEach(player => player.TakeOld("Construction.AllyRequestsArea+AllyRequests"))
        );
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state["helpsRequested"] = Wire.ToJson(Awaiting(player).Select(request => request.Describe(player.World)));

    // The client makes up its own requests from its timers, but cannot name them all.
    public override void LoggedIn(Player player)
    {
        // A player with no alliance looks up board 0 and ends with an empty list.
        var requests = player.World.Peek<HelpBoard>(player.Get<Membership>().AllianceId ?? 0)?.Requests ?? [];
        foreach (
            var request in requests.Where(request =>
                request.UserId == player.Id && request.HelperIds.Count < request.Wanted
            )
        )
            Tell(player, request);
    }

    public override void BeforeCommit(Player player)
    {
        // Covers timers that finished, were cancelled or had their count reset, without each of
        // those having to know the board. Lords are passed over, since their requests have no
        // timer and would be taken down at once.
        if (!player.IsLord && player.Get<Membership>().AllianceId is > 0 and int id)
            HelpBoard.TakeDown(
                player.World,
                id,
                request =>
                    request.UserId == player.Id && player.Timers.Find(request.Type) is not { HelpsRequested: > 0 }
            );
    }

    /// <summary>The requests of his allies that a player has yet to answer.</summary>
    public static List<HelpRequest> Awaiting(Player player) =>
        player
            .World.Peek<HelpBoard>(player.Get<Membership>().AllianceId ?? 0)
            ?.Requests.FindAll(request => request.Awaits(player.Id))
        ?? [];

    /// <summary>As many as his castle allows, and no more than he has allies.</summary>
    internal static int HelpsFor(Player player)
    {
        var allowed = player.Get<Town>().Total(BuildingType.Castle, BuildingStat.MaxAllianceHelp);
        // With 10 allowed, 30 members give 10, 6 members give 5, and a player alone still gets 1.
        // The castle must allow at least 1, or Math.Clamp throws.
        return (int)Math.Clamp(player.OwnAlliance().MemberIds.Count - 1, 1, allowed);
    }

    /// <summary>One help. A lord's request has no timer behind it.</summary>
    internal static void Give(World world, int allianceId, HelpRequest request, int helperId)
    {
        // Noted before the announcement, so that what the allies receive already counts this
        // helper.
        request.HelperIds.Add(helperId);
        if (!world.IsLord(request.UserId))
            Shorten(world.GetPlayer(request.UserId), request.Type, world.Summary(helperId).Name);
        HelpBoard.Announce(world, allianceId, request);
    }

    private static void Shorten(Player player, string kind, string helperName)
    {
        // The timer may have ended since the request was posted; then there is nothing to shorten.
        if (player.Timers.Find(kind) is not { } timer)
            return;
        timer.HelpsReceived++;
        player.Push("onHelpReceived", new { helperName, timerType = kind });
        // The bonus is in seconds and comes on top of the minimum. With a Share of 0.01 and
        // MinSeconds of 60, a timer of 7,200 gives 72, while one of 3,600 gives 36 and is raised
        // to 60. Fractions are dropped below.
        var seconds =
            Math.Max(Table.MinSeconds, timer.Seconds * Table.Share) + player.EffectiveBonus(BonusType.AllianceHelp);
        player.Timers.SpeedUp(kind, TimeSpan.FromSeconds((int)seconds));
    }

    private static object Ask(Request request)
    {
        var (player, kind) = (request.Player, request.Text("type"));
        Require(Helpable.Contains(kind));
        var alliance = player.OwnAlliance();
        var timer = player.Timers.Find(kind) ?? throw Refuse("ServerNothingToSpeedUp");
        // One request for each timer: the count stays above 0 once he has asked, even when all the
        // help has come.
        Require(timer.HelpsRequested == 0, "ServerAlreadyInProgress");

        // Must be set along with the posting, as BeforeCommit removes a request whose timer shows
        // none asked for.
        timer.HelpsRequested = HelpsFor(player);
        // Some timers keep the job in a nested "details", others at the top. Its id goes by one of
        // three names, tried in order, and 0 stands for none found.
        var job = timer.Details["details"] ?? timer.Details;
        var what = job["type_id"] ?? job["type"] ?? job["id"];
        HelpBoard.Post(
            player.World,
            alliance.Id,
            new(player.Id, kind, what?.To<int>() ?? 0, job["level"]?.To<int>() ?? 0, timer.HelpsRequested)
        );
        HelpingLords.Await(player, kind);
        return new { helps_requested = timer.HelpsRequested };
    }

    /// <summary>A request that is no longer open is passed over: the player's list may be a moment behind.</summary>
    private static void HelpAll(Request request)
    {
        Require(request.Has("helpRequests"));
        // The client only names pairs of player and timer. What is answered comes from the board,
        // so a pair that is not there, or no longer awaits him, has no effect.
        var answered = request.Objects("helpRequests").Select(ask => (ask.Int("userId"), ask.Text("type"))).ToHashSet();
        var (player, alliance) = (request.Player, request.Player.OwnAlliance());
        // FindAll makes a list of its own, so Give can change the board while the loop runs.
        foreach (
            var ask in request
                .World.Get<HelpBoard>(alliance.Id)
                .Requests.FindAll(ask => ask.Awaits(player.Id) && answered.Contains((ask.UserId, ask.Type)))
        )
        {
            Give(request.World, alliance.Id, ask, player.Id);
            Reward(player);
            player.Raise(new AllyHelped());
        }
    }

    private static void Reward(Player helper)
    {
        var today = helper.Find<HelpPoints>()?.On(helper.Now) ?? 0;
        // Pays what is left of the day's limit, up to Points: with a limit of 1,000 and 30 for
        // each help, a helper at 990 gets 10 and one at 1,000 gets 0. The help itself counts all
        // the same.
        var points = Math.Clamp(Table.DailyPoints - today, 0, Table.Points);
        helper.Set(new HelpPoints(helper.Now, today + points));
        helper.Get<Membership>().Points += points;
    }

    private static void Withdraw(Player leaver, int allianceId)
    {
        // Tells his client that each request on the old board is over, his own included, so this
        // comes before his own are taken down. The id comes from the event, naming the alliance he
        // has left.
        foreach (var request in leaver.World.Peek<HelpBoard>(allianceId)?.Requests ?? [])
            Tell(leaver, request, isOver: true);
        HelpBoard.TakeDown(leaver.World, allianceId, request => request.UserId == leaver.Id);
        // He may ask his next alliance, as his client knows.
        foreach (var timer in Helpable.Select(kind => leaver.Timers.Find(kind)).OfType<GameTimer>())
            (timer.HelpsRequested, timer.HelpsReceived) = (0, 0);
    }

    private static void Tell(Player player, HelpRequest request, bool isOver = false) =>
        player.Push(HelpBoard.Push, request.Describe(player.World, isOver));
}
