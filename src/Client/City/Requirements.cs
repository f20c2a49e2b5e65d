/*
 * Answers questions about construction and research through one set of methods, so that a caller
 * can pass the kind along instead of branching on it. Each method forwards type and level to one
 * of the two definition objects, which are set at construction and not replaced afterwards. A new
 * configuration therefore means a new instance.
 */
namespace tovo.City;

/// <summary>What a level of a building or of a research needs and gives.</summary>
public sealed class Requirements
{
    public enum RequirementType
    {
        None,
        Construction,
        Research,
    }

    /// <summary>Stands in until a configuration arrives.</summary>
    public static readonly Requirements Empty = new();

    public Requirements(ConstructRequirements construction, ResearchRequirements research)
    {
        ConstructionRequirements = construction;
        ResearchRequirements = research;
        Initialized = true;
    }

    /// <summary>
    /// Keeps the blank definitions from the property initializers and leaves Initialized alone, so
    /// creating Empty does not count as a configuration.
    /// </summary>
    private Requirements() { }

    /// <summary>
    /// Shared by all instances: it turns true with the first configured one and stays true, so it
    /// tells nothing about the instance at hand.
    /// </summary>
    public static bool Initialized { get; private set; }

    public ConstructRequirements ConstructionRequirements { get; } = new(null);
    public ResearchRequirements ResearchRequirements { get; } = new();

    /// <summary>
    /// Any kind other than Construction, None included, is answered as research. The methods below
    /// choose the same way.
    /// </summary>
    public int GetTimeNeeded(RequirementType kind, int type, int level) =>
        kind == RequirementType.Construction
            ? ConstructionRequirements.GetTimeNeeded(type, level)
            : ResearchRequirements.GetTimeNeeded(type, level);

    public Dictionary<int, int>? GetResourcesNeeded(RequirementType kind, int type, int level) =>
        kind == RequirementType.Construction
            ? ConstructionRequirements.GetResourcesNeeded(type, level)
            : ResearchRequirements.GetResourcesNeeded(type, level);

    public Dictionary<int, int>? GetBuildingsNeeded(RequirementType kind, int type, int level) =>
        kind == RequirementType.Construction
            ? ConstructionRequirements.GetBuildingsNeeded(type, level)
            : ResearchRequirements.GetBuildingsNeeded(type, level);

    public Dictionary<string, float>? GetRewards(RequirementType kind, int type, int level) =>
        kind == RequirementType.Construction
            ? ConstructionRequirements.GetRewards(type, level)
            : ResearchRequirements.GetRewards(type, level);

    public Dictionary<string, int>? GetBonuses(RequirementType kind, int type, int level) =>
        kind == RequirementType.Construction
            ? ConstructionRequirements.GetBonuses(type, level)
            : ResearchRequirements.GetBonus(type, level);

    /// <summary>
    /// Only construction defines resource rewards; for other kinds the answer is null, not an empty
    /// map.
    /// </summary>
    public Dictionary<int, int>? GetResourcesRewards(RequirementType kind, int type, int level) =>
        kind == RequirementType.Construction ? ConstructionRequirements.GetResourcesRewards(type, level) : null;

    public Dictionary<int, int>? GetItemsNeeded(RequirementType kind, int type, int level) =>
        kind == RequirementType.Construction ? ConstructionRequirements.GetItems(type, level) : null;
}
