namespace tovo.Tutorial;

/// <summary>Points at the door to the guided research's tree. A guide without a research is hidden.</summary>
public sealed class NGUIPressResearchCategory : HighlightAction
{
    protected override void OnEnter()
    {
        var guide = Holder.researchGuide;
        if (guide.researchID == ResearchTypes.Type.None)
            guide.SetActive(false);
        else if (guide.Node.Active)
        {
            Take(parent()?.FindDeep(ResearchTypes.GetCategoryString((int)guide.researchID)));
            arrow?.SetActive(true);
            ShowArrow();
        }
        Finish();
    }
}
