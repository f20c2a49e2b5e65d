using System.Runtime.CompilerServices;

namespace Zund.LocalServer;

/// <summary>The summaries of all players as last committed, and the rankings over them. Filled as they are asked for.</summary>
internal sealed class Census(GameLoop loop)
{
    private readonly Dictionary<int, (PlayerSummary Summary, int Stage)> _summaries = [];
    private readonly ConditionalWeakTable<Ranking, List<PlayerSummary>> _boards = [];
    private int _stage;

    public PlayerSummary? LastSeen(int id) => _summaries.GetValueOrDefault(id).Summary;

    public PlayerSummary Of(int id)
    {
        var stage = CurrentStage();
        if (_summaries.TryGetValue(id, out var known) && (known.Stage == stage || !known.Summary.IsLord))
            return known.Summary;
        // A world of its own, which is never committed.
        var summary = PlayerSummary.Of(new World(loop, loop.Now).GetPlayer(id));
        _summaries[id] = (summary, stage);
        return summary;
    }

    public List<PlayerSummary> Board(Ranking ranking)
    {
        CurrentStage();
        return _boards.GetValue(
            ranking,
            _ => [.. new World(loop, loop.Now).PlayerIds.Select(Of).Where(ranking.Includes).Order(ranking)]
        );
    }

    public void Note(PlayerSummary summary)
    {
        var stage = CurrentStage();
        foreach (var (ranking, board) in _boards)
        {
            if (LastSeen(summary.Id) is { } before && board.BinarySearch(before, ranking) is >= 0 and var place)
                board.RemoveAt(place);
            if (ranking.Includes(summary))
                board.Insert(~board.BinarySearch(summary, ranking), summary);
        }
        _summaries[summary.Id] = (summary, stage);
    }

    // With each stage all lords grow, and every order among them is void.
    private int CurrentStage()
    {
        var stage = loop.Roster.StageAt(loop.Now);
        if (stage != _stage)
            _boards.Clear();
        return _stage = stage;
    }
}
