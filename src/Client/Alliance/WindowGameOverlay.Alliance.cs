namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    public Node HelpAllButton { get; private set; } = null!;

    /// <summary>Offers the reward for a first membership.</summary>
    public Node FreeGoldButton { get; private set; } = null!;

    private static void OpenHelpRequests() => UIWindow.ShowClean(Manager.uiWindows.helpRequests);

    private Node HelpAll() =>
        HelpAllButton = Theme.HudButton("help_icon", "HudHelpAll", OpenHelpRequests, Tone.Green).Hidden();

    private Node FreeGold() =>
        FreeGoldButton = Theme
            .HudButton("alliance_free_gold", "FreeGold", () => Manager.LaunchJoinAllianceOrAllianceWindow(), Tone.Blue)
            .Hidden();
}
