namespace Zund.LocalServer.Alliances;

/// <summary>An alliance's research. Part of the world's state, under the alliance's id.</summary>
public sealed class Studies
{
    /// <param name="Level">The levels that are complete.</param>
    /// <param name="Points">Towards the next one. They stay full while it is researched.</param>
    public sealed record Progress(int Level = 0, long Points = 0);

    /// <summary>By research id; only those that were ever touched.</summary>
    public SortedDictionary<int, Progress> Researches { get; init; } = [];
    public int? Recommended { get; set; }

    /// <summary>Up to when its lords' donations have been counted; null if they never were.</summary>
    public DateTimeOffset? LordsCountedAt { get; set; }

    public Progress Of(int type) => Researches.GetValueOrDefault(type) ?? new();

    public int NextLevel(int type) => Of(type).Level + 1;

    /// <summary>Neither locked nor complete.</summary>
    public bool IsOpen(int type) =>
        AllianceResearchTable.Of(type) is var rules
        && Of(type).Level < rules.Levels
        && (rules.Needs ?? []).All(needed => Of(needed.Key).Level >= needed.Value);

    public long MissingPoints(int type) => AllianceResearchTable.Of(type).PointsFor(NextLevel(type)) - Of(type).Points;

    public bool TakesDonations(int type) => IsOpen(type) && MissingPoints(type) > 0;

    public bool IsFunded(int type) => IsOpen(type) && MissingPoints(type) <= 0;

    /// <summary>The client offers a start only at exactly the level's points, so any beyond them are lost.</summary>
    public void AddPoints(int type, long points) =>
        Researches[type] = Of(type) with { Points = Of(type).Points + Math.Min(points, MissingPoints(type)) };

    public void Recommend(int type) => (Recommended, Researches[type]) = (type, Of(type));

    public void CompleteLevel(int type)
    {
        Researches[type] = new(NextLevel(type));
        if (!IsOpen(type) && Recommended == type)
            Recommended = null;
    }

    /// <summary>Keyed by research, then by the level in work.</summary>
    public object Describe() =>
        Researches.ToDictionary(
            research => research.Key,
            research => new Dictionary<int, object>
            {
                [research.Value.Level + 1] = new
                {
                    researchPoints = research.Value.Points,
                    recommended = research.Key == Recommended ? "true" : null,
                },
            }
        );
}
