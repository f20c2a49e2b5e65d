namespace tovo.UI;

// What nothing asks for now.
public sealed partial class UIComponents
{
    public Node highlightRecommendedQuest => Overlay.Adviser;
}
