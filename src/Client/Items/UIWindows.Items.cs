/*
 * Names three item windows as plain nodes, each looked up again when read.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node speedUpItemsBattleRoyale => Window<UISpeedUpItemsBattleRoyale>();
    public Node resourcesItems => Window<UIResourcesItems>();
    public Node battleRoyaleItems => Window<UIBattleRoyaleItems>();
}
