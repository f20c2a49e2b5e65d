/*
 * Shows a player his place, his points and the reason his match ended, and then lets him watch on
 * or go home. Show fills the texts, picks the emblem and fades the screen in. Both buttons pass
 * through the same tap guard and then HideScreen, which fades out and deactivates the screen at
 * the end. Whether the arena's end has been received decides if watching is still possible and
 * which way leads home.
 */
namespace tovo.Events;

/// <summary>Tells a player who has dropped out of a match how he did. He then watches the rest, or goes home.</summary>
public sealed class UIBattleRoyaleEndScreen : View
{
    /// <summary>
    /// Shared by both buttons, so a tap on one also blocks the other for half a second.
    /// </summary>
    private readonly TapGuard _taps = new();
    private Label _titleLabel = null!;
    private Label _position = null!;
    private Label _reason = null!;
    private Image _emblem = null!;
    private Label _place = null!;
    private Node _rays = null!;
    private Button _spectateButton = null!;
    /// <summary>
    /// The root of the screen, and the node whose opacity Show and HideScreen animate. Each stops
    /// the running fade before starting its own.
    /// </summary>
    private Node _fader = null!;

    /// <summary>
    /// Fills the same three placeholders for any term, so a term may use only some of them. The
    /// title passes no points.
    /// </summary>
    public static string ResultText(string term, int position, string points) =>
        Localization.Get(
            term,
            ("POSITION", position),
            ("NR_PLAYERS", ArenaHelper.Instance.ArenaMaxPlayerCount),
            ("NR_POINTS", points)
        );

    public void Show(ArenaExitReason reason, int position, int points, User? eliminator)
    {
        _titleLabel.Text = ResultText("ArenaMatchResultsPopupTitle", position, "");
        _position.Text = ResultText("ArenaMatchResultsPopupText", position, Utils.FormatNumber(points));
        // An elimination by a player needs the eliminator's name. If eliminator is null the case
        // falls through to the empty text, and the label is then hidden.
        _reason.Text = reason switch
        {
            ArenaExitReason.EliminatedByLava => Localization.Get("ArenaMatchResultsPopupReasonLava"),
            ArenaExitReason.EliminatedByPlayer when eliminator != null => Localization.Get(
                "ArenaMatchResultsPopupReasonPlayer",
                ("PLAYER_NAME", eliminator.Name)
            ),
            ArenaExitReason.Leave => Localization.Get("ArenaMatchResultsPopupReasonLeave"),
            ArenaExitReason.Finish => Localization.Get("ArenaMatchResultsPopupReasonFinish"),
            _ => "",
        };
        _reason.SetActive(_reason.Text != "");
        // Only a player who was eliminated may watch on, not one who left or who played to the
        // finish.
        _spectateButton.SetActive(reason is ArenaExitReason.EliminatedByLava or ArenaExitReason.EliminatedByPlayer);
        _spectateButton.Interactable = !Game.Instance.ArenaMatch.ReceivedArenaEnd;
        ShowEmblem(reason, position);
        UIWindow.ShowClean(null);
        Node.MoveToFront();
        SetActive(true);
        // A fade-out may still be running from an earlier HideScreen, and its completion would
        // hide the screen that is just being shown.
        _fader.KillTweens();
        _fader.Opacity(0).Fade(1, 0.4f);
        if (reason != ArenaExitReason.Leave)
            Pointer.Surprise();
    }

    public void OnClosePressed()
    {
        if (!_taps.Accepts())
            return;
        HideScreen();
        if (Game.Instance.ArenaMatch.ReceivedArenaEnd)
            ArenaHelper.Instance.ReturnHome();
        else
            GameManager.Instance.ExitArena();
    }

    /// <summary>
    /// For an end that arrives while the screen is already open, as Show checks for it only once.
    /// </summary>
    public void DisableSpectateButton() => _spectateButton.Interactable = false;

    /// <summary>
    /// Skips the fade and takes the screen away at once.
    /// </summary>
    public void ForceHideScreen() => SetActive(false);

    protected override Node Build() =>
        _fader = Ui.Stack(
            Theme.Scrim(),
            Theme.DialogBox(
                _titleLabel = Theme.Title(),
                null,
                Theme
                    .Banner("arena_sands", height: 420)
                    .With(
                        Ui.Stack(_rays = Theme.Rays().Size(700).Anchor(Align.Center)).Cover(8).Clip(18),
                        _emblem = Theme
                            .Icon(null, 320)
                            .Anchor(Align.Center)
                            .With(_place = Theme.Outlined().FontSize(130).Anchor(Align.Center, 0, 6))
                    ),
                _reason = Theme.Heading().Plain().Centered().Balanced(),
                _position = Theme.Body().Centered().Balanced(),
                Theme.Buttons(
                    _spectateButton = Theme.Button("ArenaSpectate", Spectate, Tone.Blue),
                    Theme.Button("ArenaGoHome", OnClosePressed)
                )
            )
        );

    // The match may end while the screen fades, and then nothing else would lead home.
    public void HideScreen()
    {
        _fader.KillTweens();
        _fader.Fade(0, 0.2f).OnComplete(Finish);

        void Finish()
        {
            ForceHideScreen();
            // Asked again when the fade is over and not when it starts, so that an end received in
            // between is noticed.
            if (Game.Instance.ArenaMatch.ReceivedArenaEnd)
                ArenaHelper.Instance.ReturnHome();
        }
    }

    private void Spectate()
    {
        if (!_taps.Accepts())
            return;
        HideScreen();
        // The view moves to the centre of the zone as it stands at the tap.
        var zone = ArenaHelper.Instance.CurrentZone;
        GameManager.Instance.GoToMapCoordinates(
            zone.CenterX,
            zone.CenterY,
            ArenaHelper.Instance.ArenaKingdom,
            smooth: true
        );
    }

    private void ShowEmblem(ArenaExitReason reason, int position)
    {
        // The first three places earn a medal and the rays, but not for a player who left.
        var hasMedal = position is >= 1 and <= 3 && reason != ArenaExitReason.Leave;
        _rays.SetActive(hasMedal);
        _place.Text = hasMedal && position > 1 ? $"{position}" : "";
        // First place shows the trophy without a number, and second place shows medal_2 with a 2
        // on it. Fifth place after a death by lava shows arena_burnt, and a player who left gets
        // event_arena even from second place.
        _emblem.SpriteName =
            hasMedal ? (position == 1 ? "icon_trophy" : $"medal_{position}")
            : reason == ArenaExitReason.EliminatedByLava ? "arena_burnt"
            : reason == ArenaExitReason.EliminatedByPlayer ? "icon_skull"
            : "event_arena";
    }
}
