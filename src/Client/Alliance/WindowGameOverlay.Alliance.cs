namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    public Node HelpAllButton { get; private set; } = null!;

    // TODO(alliance): open uiWindows.helpRequests
    private static void OpenHelpRequests() => Manager.ShowComingSoonNotification();

    private Node HelpAll() =>
        HelpAllButton = Theme.HudButton("help_icon", "HudHelpAll", OpenHelpRequests, Tone.Green).Hidden();
}
