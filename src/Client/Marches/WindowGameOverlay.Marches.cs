/*
 * Puts the march button and the signs of incoming marches on the game overlay. Incoming and
 * Marches build the nodes, and FollowMarches ties two GameManager events to ShowMarchButtons.
 * Incoming must have run before either event arrives, since it assigns the nodes that are switched
 * there.
 */
namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    public Node MarchMenuButton { get; private set; } = null!;
    public Node IncomingMarchButton { get; private set; } = null!;

    /// <summary>The upper left corner of the march panel, which is a window of its own.</summary>
    public Node MarchPanelPlace { get; } = Ui.Stack().Size(1).Align(Align.Left).Named("March Panel Place");

    private Node _warningArea = null!;

    private Node Incoming() =>
        Ui.Stack(
            _warningArea = Node.With<IncomingMarchesWarningArea>(),
            IncomingMarchButton = Node.With<UIIncomingMarchesButton>().Hidden()
        );

    private Node Marches() =>
        MarchMenuButton = Theme.HudButton("emblem_army", "HudMarches", OpenMarchMenu, Tone.Blue).Hidden();

    private void FollowMarches()
    {
        WhileEnabled(GameManager.UpdateMarchMenu.Subscribe(ShowMarchButtons));
        WhileEnabled(GameManager.UpdateIncomingMarches.Subscribe(ShowMarchButtons));
    }

    private static void OpenMarchMenu() => UIWindow.Show(Manager.uiWindows.uiMarchMenuPanel);

    private void ShowMarchButtons()
    {
        MarchManager.CheckMarchMenuButton();
        var isInArena = GameManager.gameType == GameType.BattleRoyale;
        // The arena swaps one sign for the other: the warning area goes, and the button shows
        // while at least one march is incoming.
        _warningArea.SetActive(!isInArena);
        IncomingMarchButton.SetActive(isInArena && Manager.PlayerIncomingMarches.Count > 0);
    }
}
