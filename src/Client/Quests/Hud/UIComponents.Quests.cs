namespace tovo.UI;

public sealed partial class UIComponents
{
    public Node highlightRecommendedQuest => Overlay.Adviser;
    public Node questsButtonTick => UIManager.Instance.GameFooter.QuestsTick;
}
