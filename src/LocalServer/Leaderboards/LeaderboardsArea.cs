/*
 * Answers the requests for leaderboards and keeps the totals of gathered resources that one of the
 * measures needs. Measures maps a measure's name to a value of a player's summary; Rankings and
 * Boards are both derived from it, so a new measure gets its boards and route from one entry
 * there. Player boards read a prepared ranking of the asker's kingdom, while alliance boards are
 * summed and sorted on each request. Both give Rows, which Describe turns into the reply.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Events;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Leaderboards;

/// <summary>The eight boards: a kingdom's players, and all alliances, by each of four measures.</summary>
public sealed class LeaderboardsArea : Area
{
    private const int Length = 100;
    private const string OfPlayers = "playersBy";
    private const string OfAlliances = "alliancesBy";

    /// <param name="Face">Whose portrait and flag it shows: an alliance has its leader's.</param>
    private sealed record Row(int Rank, int Id, string Name, long Value, Alliance? Alliance, PlayerSummary Face);

    /// <summary>
    /// Must stay above Rankings and Boards: static fields are initialised in the order of the text,
    /// and both read this one.
    /// </summary>
    private static readonly Dictionary<string, Func<PlayerSummary, long>> Measures = new()
    {
        ["Power"] = player => player.Power,
        ["ResourcesGathered"] = player => player.Get<Gathered>().Total,
        ["TroopsKilled"] = player => player.TroopsKilled,
        ["MonstersKilled"] = player => player.MonstersKilled,
    };

    /// <summary>
    /// One ranking for each pair of measure and settled kingdom. A player whose value is 0, or
    /// whose homeland is another kingdom, is not ranked in it.
    /// </summary>
    private static readonly Dictionary<(string Measure, Kingdom), Ranking> Rankings = (
        from measure in Measures
        from kingdom in Kingdom.Settled
        let ranking = new Ranking(measure.Value, player => measure.Value(player) > 0 && player.Homeland() == kingdom)
        select ((measure.Key, kingdom), ranking)
    ).ToDictionary();

    /// <summary>
    /// Keys join the kind and the measure, such as "playersByPower" or "alliancesByTroopsKilled".
    /// They serve as the request's "type", as keys of the reply of Leaders, and as the source of
    /// the route names.
    /// </summary>
    private static readonly Dictionary<string, Func<Request, IEnumerable<Row>>> Boards = Measures
        .Keys.SelectMany<string, (string, Func<Request, IEnumerable<Row>>)>(measure =>
            [
                (OfPlayers + measure, request => Players(request, measure)),
                (OfAlliances + measure, request => Alliances(request.World, measure)),
            ]
        )
        .ToDictionary();

    public override void Register(Registry on)
    {
        // Puts the total into the summary, where the measure "ResourcesGathered" reads it.
        on.Summary(Gathered.Of);
        on.Event<FieldGathered>(Count);
        on.Route("city.leaderboardHandler.getLeaderboard", request => Board(request, request.Text("type")));
        on.Route("city.leaderboardHandler.getLeaderboards", Leaders);
        on.Route("city.leaderboardHandler.getPlayersByPower", request => ByPower(request, OfPlayers));
        on.Route("city.leaderboardHandler.getAlliancesByPower", request => ByPower(request, OfAlliances));
        // "playersByTroopsKilled" becomes the route "getPlayersByTroopsKilled". The power boards
        // are left out because they are registered above with a reply of their own.
        foreach (var type in Boards.Keys.Where(type => !type.EndsWith("Power", StringComparison.Ordinal)))
            on.Route(
                $"city.leaderboardHandler.get{char.ToUpperInvariant(type[0])}{type[1..]}",
                asked => Board(asked, type)
            );
    }

    public override void Populate(Player player, Seed seed) =>
        player.Set(new Gathered(seed.Pick(0, 2_400_000, 380_000_000)));

    public override void Grow(Player lord, Standing standing)
    {
        // At castle level 10 and a factor of 1 this is 90,000 a day, so 2,700,000 after 30 days.
        // The maximum below keeps a lord's total from falling when the estimate is lower than what
        // he already has.
        var daily = 900 * standing.CastleLevel * standing.CastleLevel * standing.Dice(19).Between(0.2, 2);
        lord.Set(new Gathered(Math.Max(Gathered.Of(lord).Total, (long)(standing.Days * daily))));
    }

    private static void Count(Player player, FieldGathered harvest)
    {
        // What is gathered in the arena does not count.
        if (harvest.Field.Tile.KingdomId != Kingdom.Arena.Id)
            player.Set(new Gathered(Gathered.Of(player).Total + harvest.Amount));
    }

    private static object Board(Request request, string type) =>
        new { rows = (Boards.GetValueOrDefault(type) ?? throw Refuse(InvalidRequest))(request).Select(Describe) };

    /// <summary>
    /// The first row of each board, by the board's key. A board without rows is missing from the
    /// reply.
    /// </summary>
    private static object Leaders(Request request) =>
        (
            from board in Boards
            from leader in board.Value(request).Take(1)
            select (board.Key, Describe(leader))
        ).ToDictionary();

    // The older form of the power boards, whose values have 32 bits.
    private static object ByPower(Request request, string ranked) =>
        new
        {
            rows = Boards[ranked + "Power"]
                (request)
                .Select(row =>
                    new JsonObject()
                        .Merge(Describe(row))
                        .Merge(new { power = Math.Min(row.Value, int.MaxValue), row.Alliance?.Acronym })
                ),
        };

    // The best, and then the asker if he is not among them.
    private static IEnumerable<Row> Players(Request request, string measure)
    {
        var world = request.World;
        var ranking = Rankings[(measure, world.Summary(request.PlayerId).Homeland())];
        var board = world.Board(ranking);
        var ranks = Enumerable.Range(1, Math.Min(board.Count, Length));
        // With 250 ranked players and the asker at 180, the ranks are 1 to 100 and then 180. An
        // asker within the first 100 is there already and is not added twice.
        if (world.RankOf(ranking, request.PlayerId) is > Length and var own)
            ranks = ranks.Append(own);
        // Ranks start at 1, the board's index at 0.
        return from rank in ranks
            let player = board[rank - 1]
            select new Row(
                rank,
                player.Id,
                player.Name,
                ranking.ScoreOf(player),
                world.Peek<Alliance>(player.AllianceId),
                player
            );
    }

    /// <summary>
    /// Covers the alliances of all kingdoms and is not cut to a length. Those without members are
    /// left out before the sums are made and the leader is looked up. Ranks can be given just after
    /// the sorting, hence the 0 at first; equal values still get different ranks. The alliance's
    /// own flag, if it has one, replaces the leader's in a copy of his summary.
    /// </summary>
    private static IEnumerable<Row> Alliances(World world, string measure) =>
        world
            .PeekAll<Alliance>()
            .Where(alliance => alliance.MemberIds.Count > 0)
            .Select(alliance => new Row(
                Rank: 0,
                alliance.Id,
                alliance.Name,
                world.MembersOf(alliance).Sum(Measures[measure]),
                alliance,
                world.LeaderOf(alliance) is var leader && alliance.CountryCode is { } flag
                    ? leader with
                    {
                        CountryCode = flag,
                    }
                    : leader
            ))
            .OrderByDescending(row => row.Value)
            .Select((row, index) => row with { Rank = index + 1 });

    /// <summary>
    /// The id and name are the player's or the alliance's, depending on the board, while the
    /// portrait, flag and side come from Face. The alliance's fields are null for a player without
    /// one.
    /// </summary>
    private static object Describe(Row row) =>
        new
        {
            row.Rank,
            row.Id,
            row.Name,
            row.Value,
            allianceId = row.Alliance?.Id,
            allianceAcronym = row.Alliance?.Acronym,
            allianceStatus = row.Alliance?.Status,
            row.Face.AvatarId,
            row.Face.CountryCode,
            row.Face.Side,
        };
}
