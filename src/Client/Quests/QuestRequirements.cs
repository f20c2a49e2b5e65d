namespace tovo.Quests;

/// <summary>What a quest or a daily task asks for.</summary>
public class QuestRequirements(JsonNode? node)
{
    /// <summary>The action, such as "build" or "gather".</summary>
    public string Type { get; } = node.Text("type");

    /// <summary>Its object: a building type number, a troop type, a resource, a research.</summary>
    public string What { get; } = node.Text("what");
    public int Level { get; } = node.Int("level");
    public long HowMany { get; } = node.Long("howMany");

    /// <summary>For a build or an upgrade; otherwise 0.</summary>
    public int BuildingType => int.TryParse(What, out var type) ? type : 0;
    public ResearchTypes.Type ResearchType => (ResearchTypes.Type)ResearchTypes.GetResearchType(What);

    /// <summary>The term, or its form for a single one where it has one.</summary>
    public string Counted(string term) => HowMany == 1 && Localization.Has($"{term}Single") ? $"{term}Single" : term;
}
