namespace Zund.LocalServer;

// Reading about players without loading them.
public sealed partial class World
{
    /// <summary>Humans first, then lords.</summary>
    public IEnumerable<int> PlayerIds => HumanIds.Concat(Loop.Roster.Ids);
    public IEnumerable<PlayerSummary> Summaries => PlayerIds.Select(Summary);
    public IEnumerable<PlayerSummary> Lords => Loop.Roster.Ids.Select(Summary);

    /// <summary>The save is being migrated, so no summary can be made from what it holds.</summary>
    internal bool IsOpening { get; set; }

    /// <summary>With the changes of this transaction. Refuses when there is no such player.</summary>
    public PlayerSummary Summary(int id) =>
        IsOpening || Touched(id) is not null ? PlayerSummary.Of(GetPlayer(id)) : Loop.Census.Of(id);

    public PlayerSummary? FindSummary(int id) => Exists(id) ? Summary(id) : null;

    /// <summary>Capitals do not matter.</summary>
    public PlayerSummary? FindSummary(string name) =>
        FindSummary(PlayerIds.FirstOrDefault(id => name.Equals(NameOf(id), StringComparison.OrdinalIgnoreCase)));

    /// <summary>Those who take part in a ranking, the best first, as of the last commit.</summary>
    public IReadOnlyList<PlayerSummary> Board(Ranking ranking) => Loop.Census.Board(ranking);

    /// <summary>From 1; null for a player who takes no part.</summary>
    public int? RankOf(Ranking ranking, int id) =>
        Loop.Census.Board(ranking).BinarySearch(Loop.Census.Of(id), ranking) is >= 0 and var place ? place + 1 : null;

    private string? NameOf(int id) => PeekPlayer<Profile>(id)?.Name ?? Loop.Roster.Find(id)?.Name;
}
