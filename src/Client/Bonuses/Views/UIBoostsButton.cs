/*
 * Ticks every second while enabled. Each Tick removes expired boosts from the game and compares
 * the running ones with the copy in _visibleBoosts; if they or the game type have changed, Restart
 * begins again with the first boost. Otherwise, with two or more boosts, ShowNext fades to the
 * next icon when _remainingSeconds is used up. _shownBoost is an index into _visibleBoosts and
 * picks the boost whose time is shown.
 */
namespace tovo.Boosts;

/// <summary>The HUD button that shows the running boosts in turn, and opens the boosts menu.</summary>
public sealed partial class UIBoostsButton : View
{
    private const string NeutralIcon = "Icon_Indicator_Boost";
    private const int BufferSeconds = 4;
    private const int CastleTile = 0;
    private const float FadeTime = 0.2f;

    private readonly List<Booster> _visibleBoosts = [];
    private Image _image = null!;
    private Node _particles = null!;
    private Label _timerLabel = null!;
    private Node _timerLabelHolder = null!;
    private Tween? _fade;
    private int _shownBoost;
    private int _remainingSeconds;
    private GameType _cachedGameType;

    protected override void OnEnabled()
    {
        // Begins with an empty list, so that the first Tick takes running boosts for a change and
        // shows them.
        Restart([]);
        Repeat(Tick, 0.001f, 1);
    }

    protected override void OnDisabled() => CancelInvoke();

    private static IEnumerator OpenBoosts()
    {
        yield return null;
        UIWindow.Show(GameManager.Instance.uiWindows.boostsWindow);
    }

    private static string IconOf(Booster boost) =>
        boost.BoosterName == ActiveSkin.BoosterName
            ? Game.Instance.ActiveSkin.Item?.GetIconSpriteName() ?? NeutralIcon
            : boost.BoosterName;

    private void Tick()
    {
        Game.Instance.RemoveExpiredBoosts();
        var running = Game.Instance.ActiveBoosts;
        // Compares order as well as content. The countdown in the next branch runs only if nothing
        // has changed and there is more than one boost.
        if (GameManager.gameType != _cachedGameType || !running.SequenceEqual(_visibleBoosts))
            Restart(running);
        else if (_visibleBoosts.Count > 1 && --_remainingSeconds <= 0)
            ShowNext();
        _cachedGameType = GameManager.gameType;
        ShowTime();
    }

    private void Restart(List<Booster> boosts)
    {
        // A fade from the old list could still set an icon by an index that the new list lacks, so
        // it ends before the list is changed. It may stop halfway, which is why the opacity is set
        // back to 1 below.
        _fade?.Kill();
        _visibleBoosts.Clear();
        // Copies the entries, since Tick compares this list with the game's own, and a shared list
        // would never differ from itself.
        _visibleBoosts.AddRange(boosts);
        (_shownBoost, _remainingSeconds) = (0, BufferSeconds - 1);
        _image.Opacity(1).SpriteName = boosts.Count > 0 ? IconOf(boosts[0]) : NeutralIcon;
        _particles.SetActive(boosts.Count > 0);
        _timerLabelHolder.SetActive(boosts.Count > 0);
    }

    private void ShowNext()
    {
        _remainingSeconds = BufferSeconds;
        // Wraps round: with three boosts, 2 is followed by 0.
        var next = (_shownBoost + 1) % _visibleBoosts.Count;
        _fade?.Kill();
        _fade = Tween
            .Sequence()
            .Append(_image.Fade(0, FadeTime).OnComplete(() => _image.SpriteName = IconOf(_visibleBoosts[next])))
            .Append(_image.Fade(1, FadeTime))
            .OnComplete(() => _shownBoost = next)
            .OnComplete(ShowTime);
        if (_visibleBoosts[0].BoosterName == ActiveSkin.BoosterName && !Game.Instance.ActiveSkin.IsPermanent)
            RefreshCastle();
    }

    private static void RefreshCastle()
    {
        if (Game.Instance.GetBuilding(CastleTile) is { } castle)
            GameManager.Instance.RefreshTileVisuals(castle, CastleTile, Game.Instance.ActiveSkin);
    }

    /// <summary>
    /// Gives an empty text when the index has no boost, as with an empty list.
    /// </summary>
    private void ShowTime() => _timerLabel.Text = _visibleBoosts.ElementAtOrDefault(_shownBoost)?.TimeLeftString ?? "";
}
