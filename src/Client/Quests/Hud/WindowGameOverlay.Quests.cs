/*
 * Creates the missions panel and the adviser along with the overlay.
 */
namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    public MainQuestsPanel MissionsPanel { get; } = Node.With<MainQuestsPanel>();
    public UIRecommendedQuest Adviser { get; } = Node.With<UIRecommendedQuest>("Adviser");
}
