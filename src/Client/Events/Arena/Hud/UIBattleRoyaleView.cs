/*
 * Lays out the arena's HUD: a bottom bar of buttons that open windows, and the top menu, which is
 * given that bar so that it can fade it. The buttons for the lord, the items and the boosts work
 * only while the player is alive; the one for reports stays usable and carries the unread count.
 * OnEnabled sets both states once and then follows their signals.
 */
namespace tovo.Events;

/// <summary>The HUD of a match. The timers, the marches and the warnings of the main HUD show over it.</summary>
public sealed class UIBattleRoyaleView : View
{
    private const float BarHeight = 164;

    private readonly List<Button> arenaMainInterfaceButtons = [];
    private FooterButton unreadMessages = null!;

    public UIBattleRoyaleViewTopMenu TopMenu { get; private set; } = null!;

    private static GameManager Manager => GameManager.Instance;

    public void UpdateArenaUIStatus() => setButtonsStatus(ArenaHelper.Instance.IsAlive);

    protected override void OnEnabled()
    {
        onUpdateUnreadMessages(Game.Instance.UnreadReports);
        UpdateArenaUIStatus();
        WhileEnabled(ArenaHelper.PlayerStatusUpdated.Subscribe(UpdateArenaUIStatus));
        WhileEnabled(GameManager.UpdateUnreadArenaReports.Subscribe(onUpdateUnreadMessages));
    }

    protected override Node Build()
    {
        FooterButton[] acting =
        [
            Opener("troop_tier_5_1", "ArenaHudLord", () => Manager.uiWindows.battleRoyaleHeroSelection),
            Opener("icon_bag", "Items", () => Manager.uiWindows.battleRoyaleItems),
            Opener("troopAttackBooster", "ArenaHudBoosts", () => Manager.uiWindows.boostsWindow),
        ];
        arenaMainInterfaceButtons.AddRange(acting.Select(button => button.Node.Require<Button>()));
        unreadMessages = Opener("icon_scroll", "ReportsTab", () => Manager.uiWindows.battleRoyaleReports);
        var bar = Ui.Row(0)
            .With([.. acting, unreadMessages])
            .Height(BarHeight)
            .Pad(40, 8, 40, 0)
            .Anchor(Align.Bottom)
            .FillWidth()
            .Arranged(
                footer => footer.MaxWidth(float.PositiveInfinity).Background("hud_bottom_bar"),
                footer => footer.MaxWidth(Screen.PageWidth).Background("hud_bottom_board")
            );
        // The menu's own Build puts the bar into its stack, so the bar is not added here as well.
        TopMenu = new Node("Top Menu").Add(new UIBattleRoyaleViewTopMenu(bar));
        return Ui.Stack(TopMenu).InSafeArea();
    }

    /// <summary>
    /// The window comes as a function, so it is looked up at the tap and not while the HUD is being
    /// built.
    /// </summary>
    private static FooterButton Opener(string icon, string term, Func<Node> window) =>
        Theme.HudButton(Theme.Icon(icon, 108), term, () => UIWindow.Show(window())).Named($"Arena {term}").Grow();

    private void setButtonsStatus(bool status)
    {
        arenaMainInterfaceButtons.ForEach(button => button.Interactable = status);
        // This button belongs to the main HUD, and needs both a living player and a march under
        // way. The lava warning is only ever turned off here; turning it on is left to the menu's
        // CheckWarning.
        Manager.uiComponents.marchMenuButton.SetActive(status && MarchManager.HasActiveMarches);
        if (!status)
            TopMenu.ToggleWarning(false);
    }

    /// <summary>
    /// Reports that were unread before the arena are left out: with 12 unread now and 9 before, the
    /// badge gets 3.
    /// </summary>
    private void onUpdateUnreadMessages(int unread) =>
        unreadMessages.UpdateNotificationCount(unread - GameManager.UnreadMessagesBeforeArena);
}
