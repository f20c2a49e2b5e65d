/*
 * Gives named access to item windows, as plain nodes or typed scripts, looked up on each read.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node items => Window<UIItems>();
    public Node resourcesItems => Window<UIResourcesItems>();
    public Node battleRoyaleItems => Window<UIBattleRoyaleItems>();
}

public sealed partial class UIScripts
{
    public UIItems uiItems => Window<UIItems>();
}
