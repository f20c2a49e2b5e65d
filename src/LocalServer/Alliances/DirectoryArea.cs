/*
 * Answers the client's queries about alliances: the player's own, its members, the open ones and a
 * search by name. Both lists of alliances go through List, which filters, sorts and cuts, and
 * shape each entry with one Describe; the member list uses the other. What is stored here is
 * LastSeen, written before a commit while a player is online and read back by DaysAway.
 */
namespace Zund.LocalServer.Alliances;

/// <summary>What a player can read about alliances and their members.</summary>
public sealed class DirectoryArea : Area
{
    /// <summary>
    /// The cut comes after the sorting, so what falls off first is the weakest alliances of other
    /// kingdoms.
    /// </summary>
    private const int LongestList = 100;

    /// <summary>The day on which a human last did anything.</summary>
    private sealed record LastSeen(DateOnly Day);

    public override void Register(Registry on)
    {
        on.Route(
            "city.cityHandler.getAlliance",
            request => new { alliance = Own(request) is { } own ? Describe(request.World, own) : null }
        );
        on.Route("city.cityHandler.getAllianceMembers", Members);
        // Closed alliances are left out here, but a search by name still finds them.
        on.Route(
            "city.cityHandler.getAlliances",
            request => List(request, alliance => alliance.Status != Alliance.Closed)
        );
        on.Route("city.allianceHandler.getByName", Search);
    }

    public override void BeforeCommit(Player player)
    {
        // Written only while he is online, so that once he goes the record keeps the last day he
        // was there.
        if (player.IsOnline)
            player.Set(new LastSeen(DayOf(player.Now)));
    }

    /// <summary>
    /// Days are counted in UTC, so two times with different offsets can still be compared.
    /// </summary>
    private static DateOnly DayOf(DateTimeOffset time) => DateOnly.FromDateTime(time.UtcDateTime);

    private static Alliance? Own(Request request) =>
        request.World.Peek<Alliance>(request.World.Summary(request.PlayerId).AllianceId);

    private static object Search(Request request)
    {
        // Matched against acronym and name as one text, ignoring case: for "<ABC>Name" the keys
        // "abc", "<abc>" and "c>na" all fit.
        var key = request.Text("name").Trim();
        return List(
            request,
            alliance => $"<{alliance.Acronym}>{alliance.Name}".Contains(key, StringComparison.OrdinalIgnoreCase)
        );
    }

    /// <summary>Those of the player's own kingdom first, and then the strongest.</summary>
    private static object List(Request request, Func<Alliance, bool> fits)
    {
        var (world, kingdom) = (request.World, request.World.Summary(request.PlayerId).Castle.KingdomId);
        // False sorts before true, so the inequality puts the player's own kingdom first. Power is
        // summed for each fitting alliance to sort them, but Describe runs only for those that
        // Take lets through.
        var alliances =
            from alliance in world.PeekAll<Alliance>()
            where alliance.MemberIds.Count > 0 && fits(alliance)
            orderby world.LeaderOf(alliance).Castle.KingdomId != kingdom, PowerOf(world, alliance) descending
            select Describe(world, alliance);
        return new { alliances = alliances.Take(LongestList).ToList() };
    }

    private static long PowerOf(World world, Alliance alliance) =>
        world.MembersOf(alliance).Sum(member => member.Power);

    private static object Describe(World world, Alliance alliance)
    {
        var leader = world.LeaderOf(alliance);
        return new
        {
            alliance.Id,
            alliance.Acronym,
            alliance.Name,
            alliance.Status,
            alliance.GiftLevel,
            countryCode = alliance.CountryCode ?? leader.CountryCode,
            members_count = alliance.MemberIds.Count,
            members_power = PowerOf(world, alliance),
            leader_name = leader.Name,
            leader_id = leader.Id,
        };
    }

    private static object Members(Request request)
    {
        var (world, alliance) = (request.World, Own(request));
        return new
        {
            members = alliance is null
                ? []
                : world.MembersOf(alliance).ConvertAll(member => Describe(world, alliance, member)),
        };
    }

    private static object Describe(World world, Alliance alliance, PlayerSummary member) =>
        new
        {
            user_id = member.Id,
            member.Name,
            member.Power,
            member.AvatarId,
            member.CountryCode,
            member.Side,
            member.AllianceId,
            allianceStatus = alliance.Status,
            rank = member.AllianceRank,
            displayedX = member.Castle.InKingdom.X,
            displayedY = member.Castle.InKingdom.Y,
            realK = member.Castle.KingdomId,
            last_seen = DaysAway(world, member.Id),
        };

    /// <summary>
    /// Whole calendar days, not spans of 24 hours: seen late on the 3rd and asked about early on
    /// the 4th gives 1. A player who is online or has no record gives 0, and Math.Max keeps a clock
    /// that was set back from giving a negative number.
    /// </summary>
    private static int DaysAway(World world, int playerId) =>
        !world.IsOnline(playerId) && world.PeekPlayer<LastSeen>(playerId) is { } seen
            ? Math.Max(0, DayOf(world.Now).DayNumber - seen.Day.DayNumber)
            : 0;
}
