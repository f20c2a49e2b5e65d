namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node items => Window<UIItems>();
    public Node resourcesItems => Window<UIResourcesItems>();
    public Node battleRoyaleItems => Window<UIBattleRoyaleItems>();
}
