/*
 * Gives one place to reach widgets that the header, footer and overlay own. Nothing is stored:
 * each read goes through the current instances, so these must exist by then.
 */
namespace tovo.UI;

public sealed partial class UIComponents
{
    public Image userAvatar => Header.Avatar;
    public Label heroLevelLabel => Header.LevelLabel;
    public ProgressBar heroLevelProgressBar => Header.LevelBar;

    public Node switchViewButton => UIManager.Instance.GameFooter.SwitchViewButton;

    public Node helpAllButton => Overlay.HelpAllButton;
    public Node marchMenuButton => Overlay.MarchMenuButton;
    public Node incomingMarchButton => Overlay.IncomingMarchButton;
    public Node incomingMarchesFrame => UIManager.Instance.IncomingMarchesFrame;
    public Node mainGoldButton => Overlay.GoldButton;

    /// <summary>
    /// Read through the manager each time, so a header built later is picked up without further
    /// wiring.
    /// </summary>
    private static GameHeader Header => UIManager.Instance.GameHeader;
    private static WindowGameOverlay Overlay => WindowGameOverlay.Instance;
}
