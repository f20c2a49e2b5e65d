namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node uiMarchMenuPanel => Window<UIMarchMenu>();
    public Node rally => Window<UIRally>();
    public Node incomingMarchDetails => Window<UIIncomingMarchDetails>();

    /// <summary>The one window serves both games.</summary>
    public Node incomingMarchDetailsBattleRoyale => incomingMarchDetails;
}
