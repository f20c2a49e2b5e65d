namespace tovo.UI;

public sealed partial class UIWindows
{
    /// <summary>The boosts menu of the game that is being played.</summary>
    public Node boostsWindow =>
        GameManager.gameType == GameType.MainGame ? Window<UIBoostMenu>() : Window<UIArenaBoostMenu>();
    public Node buffsWindow => Window<UIBuffsWindow>();
}
