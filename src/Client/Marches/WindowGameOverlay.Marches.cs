namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    public Node MarchMenuButton { get; private set; } = null!;
    public Node IncomingMarchButton { get; private set; } = null!;

    private Node Incoming() =>
        IncomingMarchButton = Theme.HudButton("attack_icon", "HudIncoming", OpenIncomingMarches, Tone.Red).Hidden();

    private Node Marches() =>
        MarchMenuButton = Theme.HudButton("rally_icon", "HudMarches", OpenMarchMenu, Tone.Blue).Hidden();

    private void FollowMarches()
    {
        WhileEnabled(
            () => GameManager.UpdateMarchMenu += ShowMarchButtons,
            () => GameManager.UpdateMarchMenu -= ShowMarchButtons
        );
        WhileEnabled(
            () => GameManager.UpdateIncomingMarches += ShowMarchButtons,
            () => GameManager.UpdateIncomingMarches -= ShowMarchButtons
        );
    }

    // TODO(marches): open uiWindows.uiMarchMenuPanel
    private static void OpenMarchMenu() => Manager.ShowComingSoonNotification();

    // TODO(marches): open the list of incoming marches
    private static void OpenIncomingMarches() => Manager.ShowComingSoonNotification();

    private void ShowMarchButtons()
    {
        MarchManager.CheckMarchMenuButton();
        IncomingMarchButton.SetActive(Manager.HasIncomingMarchWarning);
    }
}
