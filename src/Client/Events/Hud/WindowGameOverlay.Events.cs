/*
 * Makes the node that carries the HUD's events button.
 */
namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    private static Node Events() => Node.With<UIGameEventMainScreenButton>("EventsButton");
}
