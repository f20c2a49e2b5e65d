/*
 * Enabling the view hides a leftover end screen and starts three routines: one builds the match's
 * views ahead of need, one shows the time waited, and one waits for the user to stand in the
 * arena's kingdom, then opens the match and disables the view. The counter is drawn at once and
 * again whenever UpdateArenaQueue fires. Cancelling goes to GameManager, which asks the server;
 * the view does not hide itself at the press.
 */
using tovo.Map.Art;

namespace tovo.Events;

/// <summary>Shows over everything else while the player waits for a match, and opens the match when it has begun.</summary>
public sealed class BattleRoyaleMatchmaking : View
{
    private Label _timer = null!;
    private Label _queueMessage = null!;
    private ProgressBar _places = null!;
    private DateTime _startTime;

    private static GameManager Manager => GameManager.Instance;
    private static ArenaHelper Arena => ArenaHelper.Instance;

    /// <summary>The back key leaves the queue.</summary>
    public static bool CancelIfShowing()
    {
        // True means that a cancel was requested, not that the server has agreed to it.
        var isWaiting = GameManager.isArenaQueue && Manager.uiLayers.Screens.IsShowing<BattleRoyaleMatchmaking>();
        if (isWaiting)
            Manager.CancelJoinArena();
        return isWaiting;
    }

    public void Cancel() => Manager.CancelJoinArena();

    public void UpdateQueue()
    {
        var (count, most) = (Game.Instance.ArenaQueue, Arena.ArenaMaxPlayerCount);
        var template = Localization.Get("MatchmakingScreenCounter");
        // With the template "Waiting: {CURRENT}/{MAX}", 7 of 50 gives "Waiting: [C6FF75]7/50[-]",
        // the colour running from the count to the end of the maximum. With nobody counted yet,
        // only the part before {CURRENT} stays, and its closing colon gives way to "...".
        _queueMessage.Text =
            count < 1
                ? template.Split("{CURRENT}")[0].TrimEnd(Localization.Info.Colon.ToCharArray()) + "..."
                : template.Replace("{CURRENT}", $"[C6FF75]{count}").Replace("{MAX}", $"{most}[-]");
        // The cast keeps the fraction, so 7 of 50 fills 0.14; a maximum of zero is taken as 1 to
        // avoid dividing by it.
        _places.Value = (float)count / Math.Max(1, most);
    }

    protected override void OnEnabled()
    {
        Manager.uiLayers.Screens.Existing<UIBattleRoyaleEndScreen>()?.ForceHideScreen();
        Node.MoveToFront();
        StartRoutine(PrepareMatch());
        UpdateQueue();
        WhileEnabled(GameManager.UpdateArenaQueue.Subscribe(UpdateQueue));
        _startTime = Game.Instance.CurrentUtcTime;
        Manager.uiScripts.battleRoyaleHeroSelection.SetMatchmackingButtonLabel(true);
        StartRoutine(RunClock());
        StartRoutine(AwaitMatch());
    }

    protected override void OnDisabled()
    {
        if (!GameManager.isShuttingDown)
            Manager.uiScripts.battleRoyaleHeroSelection.SetMatchmackingButtonLabel(false);
    }

    protected override Node Build() =>
        Theme
            .Slate(
                Ui.Row(
                    Theme.Gap,
                    Theme.Icon("event_arena", 170),
                    Ui.Column(
                            Theme.SmallGap,
                            _queueMessage = Theme.Heading().OneLine().Shrink(0.6f),
                            _places = Theme.ProgressBar(Tone.Green, 32),
                            Ui.Row(8, Theme.Icon("icon_hourglass", 48), _timer = Theme.Strong())
                        )
                        .Grow()
                ),
                Theme.Buttons(Theme.Button("Cancel", Cancel, Tone.Red).Named("Leave Queue"))
            )
            .Arranged(
                upright: panel => panel.Width(900).Anchor(Align.Center, 0, 500),
                wide: panel => panel.Width(600).Anchor(Align.Left, -606) // beside the lord whom he is preparing
            );

    /// <summary>The wait is long enough to build what the match opens with, a piece in each frame.</summary>
    private static IEnumerator PrepareMatch()
    {
        // The discarded reads below are there for their effect: reading each property gets its
        // view built. Each yield puts the next piece off to a later frame.
        ArenaArt.WarmUp();
        yield return null;
        _ = Manager.uiComponents.mapManager;
        yield return null;
        _ = Manager.uiScripts.uiBattleRoyaleView;
    }

    private IEnumerator RunClock()
    {
        while (true)
        {
            // Reckoned from the start time instead of counting ticks, so a late tick does not make
            // the clock fall behind.
            _timer.Text = Utils.FormatTime((float)(Game.Instance.CurrentUtcTime - _startTime).TotalSeconds);
            yield return Wait.RealSeconds(1);
        }
    }

    private IEnumerator AwaitMatch()
    {
        // ArenaKingdom is -1 outside a match, so a user in an ordinary kingdom keeps waiting.
        // HasUser comes first because the user's kingdom is read right after it. There is no time
        // limit.
        yield return Wait.Until(() => Game.Instance.HasUser && Game.Instance.User.KingdomId == Arena.ArenaKingdom);
        yield return Wait.Seconds(1);
        Manager.OpenBattleRoyaleView();
        Arena.ArenaCurrentMatchTimer = Game.Instance.CurrentUtcTime;
        GameManager.isArenaQueue = false;
        SetActive(false);
    }
}
