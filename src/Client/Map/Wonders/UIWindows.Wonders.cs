/*
 * Supplies the three wonder windows' nodes for UIWindow to show.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node uiWonderView => Window<UIWonder>();
    public Node uiWonderAssignTitlesView => Window<UIWonderAssignTitles>();
    public Node uiWonderReinforcementsView => Window<UIWonderReinforcements>();
}
