namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIWindows
{
    public Node rally => Window<UIRally>();

    /// <summary>The one window serves both games.</summary>
    public Node incomingMarchDetailsBattleRoyale => incomingMarchDetails;
}
