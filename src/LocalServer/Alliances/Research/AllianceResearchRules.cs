namespace Zund.LocalServer.Alliances;

/// <param name="Step">The bonus that each level adds.</param>
/// <param name="Resource">What is donated to it.</param>
/// <param name="Needs">The levels that other researches must have reached, by their ids.</param>
public sealed record AllianceResearchRules(
    BonusType Bonus,
    int Levels,
    int Step,
    double Scale,
    ResourceType Resource,
    ResourceType Second,
    Dictionary<int, int>? Needs
)
{
    private const double SecondShare = 0.5;

    private static AllianceResearchTable Table => AllianceResearchTable.Instance;

    public long PointsFor(int level) => Table.Points.At(level, Scale);

    public TimeSpan TimeFor(int level) => TimeSpan.FromMinutes(Table.Seconds.At(level, Scale) / 60);

    /// <summary>What starting the level takes from the warehouse.</summary>
    public Warehouse CostOf(int level)
    {
        var cost = new Warehouse { Loyalty = Table.Loyalty.At(level, Scale) };
        cost.Stock[Resource] = Table.Stock.At(level, Scale);
        if (level >= Table.SecondFromLevel)
            cost.Stock[Second] = Table.Stock.At(level, Scale * SecondShare);
        return cost;
    }

    internal Dictionary<int, object> Describe() =>
        Enumerable.Range(1, Levels).ToDictionary(level => level, DescribeLevel);

    private object DescribeLevel(int level) =>
        new
        {
            bonus = Step,
            totalBonus = Step * level,
            bonusId = Bonus,
            timeToComplete = (int)TimeFor(level).TotalSeconds,
            donate = new Dictionary<ResourceType, long> { [Resource] = Table.Donated.At(level) },
            requirements = Needs,
            startResearch = new { researchPoints = PointsFor(level), resources = CostOf(level).Describe() },
        };
}
