/*
 * Looks up the hired knight when the view is enabled and at each UpdateKnight signal, then passes
 * him to ShowKnight. While there is one, ShowTimeLeft follows at once and then every second, until
 * the view is disabled or the knight is gone.
 */
namespace tovo.Construction;

/// <summary>A view that follows which knight is hired, and for how much longer.</summary>
public abstract class KnightView : View
{
    protected Knight? currentHiredKnight { get; private set; }

    public void CheckKnightStatus()
    {
        currentHiredKnight = Game.Instance.Knights.Values.FirstOrDefault(knight => knight.IsHired);
        ShowKnight(currentHiredKnight);
        // Stopped before the null check, because a tick without a knight would fail on ExpireTime,
        // and a second round of ticks must not join the first.
        CancelInvoke(UpdateKnightTimer);
        if (currentHiredKnight == null)
            return;
        // Called directly, as the repetition begins only after a second.
        UpdateKnightTimer();
        Repeat(UpdateKnightTimer, 1, 1);
    }

    protected abstract void ShowKnight(Knight? hired);

    /// <summary>
    /// Left empty for views that show no time.
    /// </summary>
    protected virtual void ShowTimeLeft(Knight hired, string time) { }

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.UpdateKnight.Subscribe(CheckKnightStatus));
        CheckKnightStatus();
    }

    protected override void OnDisabled() => CancelInvoke(UpdateKnightTimer);

    private void UpdateKnightTimer() =>
        ShowTimeLeft(currentHiredKnight!, Utils.FormatTime(Utils.GetTimeLeft(currentHiredKnight!.ExpireTime)));
}
