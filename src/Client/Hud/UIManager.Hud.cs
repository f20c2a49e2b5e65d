/*
 * Builds the HUD and shows or hides it as a whole. BuildHud must run first, since the other
 * methods use the parts it creates. OnLoggedIn then fills them for the loaded player, and ShowUI
 * and HideUI pass one call on to each part, with the missions panel handled only on request.
 */
namespace tovo.UI;

// The header, the footer and what lies between them.
public sealed partial class UIManager
{
    public GameHeader GameHeader { get; private set; } = null!;
    public GameFooter GameFooter { get; private set; } = null!;
    public WindowGameOverlay GameOverlay { get; private set; } = null!;
    public ChatPreviewWindow ChatPreview { get; private set; } = null!;

    /// <summary>
    /// The overlay gives its two sides and not itself, so its middle area stays when the rest
    /// slides away.
    /// </summary>
    private ShowHideComponent[] HudParts => [GameFooter, ChatPreview, GameHeader, GameOverlay.Left, GameOverlay.Right];

    public void ShowUI(bool showMissionPanel = false)
    {
        foreach (var part in HudParts)
            part.Show();
        if (showMissionPanel)
            TutorialShowMissionsPanel();
    }

    public void HideUI(bool hideMissionPanel = false)
    {
        foreach (var part in HudParts)
            part.Hide();
        if (hideMissionPanel)
            TutorialHideMissionsPanel();
    }

    public void ShowFooter() => GameFooter.Show();

    public void HideFooter() => GameFooter.Hide();

    public void ShowChatPreview() => ChatPreview.Show();

    public void HideChatPreview() => ChatPreview.Hide();

    /// <summary>Shows the player whose state has just been loaded.</summary>
    public void OnLoggedIn()
    {
        GameHeader.RegisterSubscribers();
        // Not before: during a long cut it would say that nobody works.
        GameManager.Instance.uiScripts.uiQueue.ResetData();
        // The start of a new account has hidden it.
        if (!GameHeader.IsShown)
            ShowUI(showMissionPanel: true);
        GameFooter.SetCommandersButtonVisibility();
        GameOverlay.ShowCityControls();
    }

    private void BuildHud()
    {
        // The overlay grows to fill what the header and footer leave, and the chat strip is laid
        // over the column. In a wide window the strip is at most 850 and keeps 30 free: with 700
        // beside the bar it is 670 wide, with 1000 it is 850.
        Ui.Column(
                HomeOnly.Around(GameHeader = Node.With<GameHeader>()),
                GameOverlay = Node.With<WindowGameOverlay>().Grow(),
                HomeOnly.Around(GameFooter = Node.With<GameFooter>())
            )
            .With(
                HomeOnly
                    .Around(
                        ChatPreview = Node.With<ChatPreviewWindow>("Chat Strip")
                            .Height(96)
                            .Arranged(
                                strip => strip.Width(850).Anchor(Align.BottomRight, -10, 160),
                                strip =>
                                    strip
                                        .Width(Math.Min(850, WindowGameOverlay.BesideBar - 30))
                                        .Anchor(Align.BottomRight, -10, 14)
                            )
                    )
                    .Cover()
            )
            .InSafeArea()
            .Named("Safe Area")
            .In(Node);
        // The footer exists only once the column above has been built.
        GameFooter.onMapVisible += CloseBuildMenu;

        // The icons fly in the overlays layer, not in the HUD's own node. Their targets come from
        // the header and footer, so both must be ready.
        var rewards = Node.With<UICollectRewardManager>().In(GameManager.Instance.uiLayers.Overlays.Node);
        rewards.targets.AddRange([.. GameHeader.RewardTargets, .. GameFooter.RewardTargets]);
    }

    private void CloseBuildMenu()
    {
        // A menu that was never made, or is not active, is left alone.
        if (BuildMenu is { Node.Active: true })
            BuildMenu.Close();
    }
}
