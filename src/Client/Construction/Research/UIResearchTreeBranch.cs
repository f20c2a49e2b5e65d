namespace tovo.UI;

/// <summary>Lights the line to a research once its prerequisites are met.</summary>
public sealed class UIResearchTreeBranch(ResearchTypes.Type condition, Node enabledBranch, Node disabledBranch)
    : Component
{
    public void UpdateBranch()
    {
        var isLit = UIResearchItem.areTreeRequirementsMet(condition);
        enabledBranch.SetActive(isLit);
        disabledBranch.SetActive(!isLit);
    }

    protected override void OnEnabled() => UpdateBranch();
}
