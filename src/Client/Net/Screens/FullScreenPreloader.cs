namespace tovo.Net;

/// <summary>Blocks the screen during a long operation, and starts a new log-in once no answer comes in for half a minute.</summary>
public sealed class FullScreenPreloader : View
{
    public const int timePassedMax = 30;

    private const string FadeId = "UnBlockUITween";

    /// <summary>Most replies come sooner, and a veil that only flashes would make the game flicker.</summary>
    private const float SecondsUnseen = 0.35f;

    /// <summary>Then the player may want to give up.</summary>
    private const float SecondsOfPatience = 5;

    private Node _veil = null!;
    private double _shownAt;

    /// <summary>A reply to the player's last click is on its way.</summary>
    public bool IsBrief =>
        Clock.RealTime - _shownAt < SecondsOfPatience && PomeloManager.Instance is { IsLoggingIn: false };

    public void Show()
    {
        var isShown = Node.Active;
        // Hidden first, so that the time-out starts anew.
        SetActive(false);
        Tween.Kill(FadeId);
        this.Opacity(1).SetActive(true);
        if (isShown)
            return;
        _shownAt = Clock.RealTime;
        _veil.KillTweens();
        _veil.Opacity(0).Fade(1, 0.2f).SetDelay(SecondsUnseen);
    }

    public void FadeOut()
    {
        if (!Node.Active)
            return;
        StopAllRoutines();
        Tween.Kill(FadeId);
        this.Fade(0, 0.2f).SetEase(Ease.Linear).SetId(FadeId).OnComplete(() => SetActive(false));
    }

    protected override Node Build()
    {
        this.SortAt(LoadingOrder.Preloader).BlocksInput();
        Node.Require<Canvas>().IsWaiting = true;
        return _veil = Theme.Scrim(
            Ui.Column(Theme.Gap, Theme.Spinner(180), Theme.Title("LoadingGame")).AlignChildren(Align.Center)
        );
    }

    protected override void OnEnabled() => StartRoutine(TimeOut());

    private static IEnumerator TimeOut()
    {
        yield return Yielders.Get(timePassedMax);
        yield return Wait.Until(() => PomeloManager.Instance is not { SecondsOfSilence: < timePassedMax });
        GameManager.Instance.InitGame();
    }
}
