namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    public Node GoldButton { get; private set; } = null!;

    // TODO(store): open the store, and give the button its offers (GoldButton.CheckForNotifications, by CheckForGoldButtonUpdates)
    private static void OpenStore() => Manager.ShowComingSoonNotification();

    private Node Store() => GoldButton = Theme.HudButton("hud_store", "Store", OpenStore, Tone.Gold);
}
