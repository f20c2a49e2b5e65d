/*
 * Holds the state of one match and puts it into the client's shape. Elimination takes ids out of
 * Alive and adds humans to Spectators when they stay to watch. Tell reaches the humans of both
 * groups through Audience, and Describe lists both groups through Members.
 */
using Zund.LocalServer.Alliances;

namespace Zund.LocalServer.Royale;

/// <summary>One battle royale. Part of the world's state, under its id.</summary>
public sealed class Match
{
    /// <summary>
    /// An arena 400 tiles high would give 4 grounds, at 96, 192, 288 and 384. They stay apart only
    /// while the side of the first zone does not exceed this.
    /// </summary>
    private const int GroundSpacing = 96;

    /// <summary>Matches that run at once lie apart, each on one of these.</summary>
    public static IReadOnlyList<Zone> Grounds { get; } =
    [
        .. Enumerable
            .Range(1, Kingdom.Height / GroundSpacing)
            .Select(row => new Zone(
                Kingdom.Arena.At(Kingdom.Width / 2, row * GroundSpacing),
                ArenaTable.Instance.Zones[0]
            )),
    ];

    public long Id { get; init; }
    public DateTimeOffset CreatedAt { get; init; }
    public required Zone Ground { get; init; }
    /// <summary>
    /// Stays fixed while Alive shrinks, so that a rank can be turned into the number of contenders
    /// outlasted.
    /// </summary>
    public int Starters { get; init; }
    /// <summary>
    /// Counts from 0, as an index into the table's Zones. Every second stage also raises the level
    /// of newly scattered loot by one.
    /// </summary>
    public int Stage { get; set; }
    public required Zone Current { get; set; }
    public required Zone Next { get; set; }
    public DateTimeOffset ShrinksAt { get; set; }
    public List<int> Alive { get; init; } = [];

    /// <summary>Humans who are out, and still watch.</summary>
    public List<int> Spectators { get; init; } = [];

    public bool IsInLastStage() => Stage == ArenaTable.Instance.Zones.Length - 1;

    /// <summary>
    /// Builds a new list, so a change to Alive or Spectators while Tell is pushing does not disturb
    /// its loop.
    /// </summary>
    public List<int> Audience(World world) => [.. Alive.Concat(Spectators).Where(id => !world.IsLord(id))];

    public void Tell(World world, string push, object body) =>
        Audience(world).ForEach(id => world.Push(id, push, body));

    public object Describe(World world) =>
        new
        {
            Id,
            k = Kingdom.Arena.Id,
            CreatedAt,
            details = DescribeZones(),
            alive = Members(world, Alive),
            spectators = Members(world, Spectators),
        };

    public object DescribeZones() =>
        new { current = Current.Describe(), next = Next.Describe().Merge(new { triggerAt = ShrinksAt }) };

    public static List<object> Members(World world, List<int> ids) =>
        ids.ConvertAll(id => Member(world, world.Summary(id)));

    /// <summary>
    /// A player without a known alliance gets null for its name and acronym, and power is capped at
    /// 4,294,967,295, the largest uint.
    /// </summary>
    private static object Member(World world, PlayerSummary player)
    {
        var alliance = world.Peek<Alliance>(player.AllianceId);
        return new
        {
            player.Name,
            kingdomId = Events.Allegiances.Homeland(player).Id,
            player.AllianceId,
            allianceName = alliance?.Name,
            allianceAcronym = alliance?.Acronym,
            player.AvatarId,
            player.CountryCode,
            power = Math.Min(player.Power, uint.MaxValue),
        };
    }
}
