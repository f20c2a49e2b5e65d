using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.City;

public sealed record ResearchTable(
    Dictionary<ResourceType, double> Resources,
    Curve Cost,
    Curve Seconds,
    Curve Power,
    Curve Xp,
    Dictionary<ResearchType, ResearchRules> Types
)
{
    public static ResearchTable Instance { get; } = Tables.Load<ResearchTable>("researches");

    private static readonly Dictionary<Leaders, ResearchTable> ByLeaders = Enum.GetValues<Leaders>()
        .ToDictionary(leaders => leaders, Instance.WithUseFor);

    /// <summary>The researches that are of use to those who lead.</summary>
    public static ResearchTable Of(World world) => Of(LordRules.LeadersOf(world.Loop.Config));

    public static ResearchTable Of(Leaders leaders) => ByLeaders[leaders];

    public static ResearchRules Of(ResearchType type) => Instance.Types[type];

    /// <summary>The client lets nobody start these two; <see cref="Heroes.SlotResearchArea"/> grants them.</summary>
    public static bool IsOffered(ResearchType type) =>
        type is not (ResearchType.EquipmentSlot or ResearchType.UnlockSupplySlot);

    /// <summary>What it takes to reach a level. Refuses a level that does not exist.</summary>
    public static UpgradeStep Step(ResearchType type, int level) => Instance.StepTo(type, level);

    /// <inheritdoc cref="Step"/>
    public UpgradeStep StepTo(ResearchType type, int level)
    {
        var rules = Types[type];
        Require(level >= 1 && level <= rules.Levels, "ServerHighestLevel");
        var university = rules.UniversityFor(level);
        return new UpgradeStep(
            (int)Seconds.At(university),
            Cost.At(university, Resources),
            new() { [BuildingType.University] = university },
            rules.After.ToDictionary(earlier => earlier, earlier => Math.Min(level, Types[earlier].Levels)),
            Xp.At(university),
            Power.At(university)
        );
    }

    /// <summary>What came after a research that is left out comes after that one's own predecessors.</summary>
    private ResearchTable WithUseFor(Leaders leaders)
    {
        return this with
        {
            Types = Types
                .Where(type => IsOfUse(type.Key))
                .ToDictionary(type => type.Key, type => type.Value with { After = [.. Before(type.Key).Distinct()] }),
        };

        bool IsOfUse(ResearchType type) => (Types[type].Leaders ?? leaders) == leaders;

        IEnumerable<ResearchType> Before(ResearchType type) =>
            Types[type].After.SelectMany(earlier => IsOfUse(earlier) ? [earlier] : Before(earlier));
    }
}
