/*
 * Keeps the figures at the top of the arena's HUD current and switches full-screen mode. While
 * enabled, UpdateLabels runs at once and then on a repeat, and ends with CheckWarning, so the
 * warning follows the same beat. The mode's state is IsMainUiVisible and _fade, both set by
 * ShowInterface. Because it fades the main HUD too, the mode is left when the menu is disabled or
 * the game is paused.
 */
namespace tovo.Events;

/// <summary>How the match stands, the lava's countdown and warning, and the full-screen mode.</summary>
/// <param name="mainUI">The rest of the arena's HUD, which that mode fades out.</param>
public sealed partial class UIBattleRoyaleViewTopMenu(Node mainUI) : View
{
    private const float FadeTime = 0.3f;
    private const float UrgentFrom = 0.75f;

    private readonly TapGuard _exitTaps = new();
    private Tween? _fade;

    /// <summary>
    /// Static, so that a message can be sent and heard without a reference to the menu;
    /// ArenaQuickReports turns each one into a card.
    /// </summary>
    public static Signal<string> OnShowArenaMessageEvent { get; } = new();

    public bool IsMainUiVisible { get; private set; } = true;

    private static GameManager Manager => GameManager.Instance;
    private static ArenaHelper Arena => ArenaHelper.Instance;

    /// <summary>Behind the final result they stand still, and while the link is down.</summary>
    public void UpdateLabels()
    {
        if (Arena.IsOver || !Game.Instance.HasUser)
            return;
        var now = Game.Instance.CurrentUtcTime;
        var (left, interval) = ((Arena.ArenaNextLavaOverflow - now).TotalSeconds, Arena.arenaOverflowTotalSeconds);
        currentNumberOfPlayersLabel.Text = $"{Game.Instance.ArenaMatch.matchMembers.Count}/{Arena.ArenaMaxPlayerCount}";
        nextLavaOverflowLabel.Text = Utils.FormatTime((float)Math.Max(0, left));
        gameTimeLabel.Text = Utils.FormatTime((float)(now - Arena.ArenaCurrentMatchTimer).TotalSeconds);
        // The ring fills as the overflow nears: with 30 of 120 seconds left it is 1 - 30 / 120 =
        // 0.75, just where the urgent colour begins. Once the time has passed, left is negative
        // and the ring stays full. An interval of 0 would spoil the division, so it leaves the
        // ring empty.
        fillSprite.FillAmount = interval == 0 ? 0 : Math.Clamp((float)(1 - left / interval), 0, 1);
        fillSprite.Color = fillSprite.FillAmount >= UrgentFrom ? Palette.BrightDanger : Color.White;
        CheckWarning();
    }

    public void CheckWarning()
    {
        // The last pattern always matches and only names the position. For a dead player or
        // without a user, the warning is left as it is.
        if (Arena.IsAlive && Game.Instance.HasUser && Game.Instance.User.GridPosition is var castle)
            ToggleWarning(Arena.TileInsideWarning(castle.X, castle.Y));
    }

    public void ToggleWarning(bool shown)
    {
        // A next zone without width means that no safe ground will follow, so the text speaks of a
        // last stand.
        _warningLabel.Term = Arena.NextZone.Width > 0 ? "ArenaCastleInDanger" : "ArenaLastStand";
        warningHolder.SetActive(shown);
    }

    public void ShowMessage(string text) => OnShowArenaMessageEvent.Fire(text);

    public void ToggleFullScreenMode() => ShowInterface(!IsMainUiVisible, FadeTime);

    public void InstantToggleFullScreen() => ShowInterface(!IsMainUiVisible, seconds: 0);

    public void CenterOnCastle()
    {
        var me = Game.Instance.User;
        var shown = KingdomsHandler.GetDisplayGridPosition(me.GridPosition);
        // If the map is not open, it is opened; if it is, the castle's coordinates are shown
        // instead. The map goes to the castle either way.
        if (UIWindow.current != Manager.uiWindows.kingdomView)
            UIWindow.ShowClean(Manager.uiWindows.kingdomView);
        else
            coordinatesNotification.ShowCoordinatesNotification($"{me.DisplayKingdomId}", $"{shown.X}", $"{shown.Y}");
        Manager.uiComponents.mapManager.GoToCastle();
    }

    public void ExitArena()
    {
        if (_exitTaps.Accepts())
            Manager.AskToExitArena();
    }

    protected override void OnEnabled()
    {
        UpdateLabels();
        Repeat(UpdateLabels, 1, 1);
    }

    protected override void OnDisabled()
    {
        CancelInvoke();
        // The main HUD was faded with it.
        if (!IsMainUiVisible && !GameManager.isShuttingDown)
            InstantToggleFullScreen();
    }

    protected override void OnPaused(bool paused)
    {
        if (paused && !IsMainUiVisible)
            InstantToggleFullScreen();
    }

    private void ShowInterface(bool visible, float seconds)
    {
        var fade = Tween.Sequence();
        // The running fade is stopped first, or two tweens would pull at the same opacities when
        // the button is tapped twice quickly.
        _fade?.Kill();
        foreach (var part in (Node[])[mainUI, backgroundHolder, Manager.uiComponents.mainUI_Unity])
        {
            // Input follows the new state at once, not at the end of the fade, so a part that is
            // fading out no longer blocks it.
            part.GetOrAdd<Panel>().BlocksInput = visible;
            fade.Insert(0, part.Fade(visible ? 1 : 0, seconds));
        }
        (_fade, IsMainUiVisible) = (fade, visible);
        // Jumps to the final opacities within this call, as OnDisabled and OnPaused need: they
        // cannot count on later frames to finish a fade.
        if (seconds == 0)
            fade.Complete();
        fullscreenButtonSprite.SpriteName = visible ? "fullscreen_on_button" : "fullscreen_off_button";
    }
}
