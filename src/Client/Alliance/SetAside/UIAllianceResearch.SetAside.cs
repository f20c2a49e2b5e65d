namespace tovo.Alliances;

// What nothing calls now.
public sealed partial class UIAllianceResearch
{
    public IReadOnlyList<UIAllianceResearchTreeBranch> AllianceResearchTreeBranches => allianceResearchTreeBranches;
}
