/*
 * Opens the way to the quest windows as nodes.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node recommendedQuests => Window<UIRecommendedQuests>();
    public Node empireQuests => Window<UIEmpireQuests>();
}
