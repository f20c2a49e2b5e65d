/*
 * Holds the connectivity button, which is created once per overlay and starts hidden.
 */
namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    public UIConnectivityMenuButton ConnectivityButton { get; } = Node.With<UIConnectivityMenuButton>().Hidden();
}
