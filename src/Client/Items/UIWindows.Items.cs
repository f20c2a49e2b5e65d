namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node items => Window<UIItems>();
    public Node showItems => Window<UIShowItems>();
    public Node resourcesItemsQuantity => Window<UIResourcesItemsAmount>();
    public Node speedUpItems => Window<UISpeedUpItems>();
    public Node speedUpItemsBattleRoyale => Window<UISpeedUpItemsBattleRoyale>();
    public Node resourcesItems => Window<UIResourcesItems>();
    public Node battleRoyaleItems => Window<UIBattleRoyaleItems>();
}
