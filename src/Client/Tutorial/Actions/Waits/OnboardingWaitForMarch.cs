namespace tovo.Tutorial;

/// <summary>Finishes when the player's march has arrived, or when none has shown on the map in two seconds.</summary>
public sealed class OnboardingWaitForMarch : StateAction
{
    private const float Patience = 2;
    private const float Pause = 0.1f;

    private March? march;
    private Routine? _waiting;

    // Marches are pooled, so one that has gone is still alive.
    private bool IsOnTheMap => march.IsAlive() && IsOwn(march) && MarchManager.Instance.Marches.Contains(march);

    protected override void OnEnter() => _waiting = GameManager.Instance.StartRoutine(WaitForMarch());

    // A new log-in, which ends the tutorial, leaves no player whose march it could be.
    protected override void OnExit() => _waiting?.Stop();

    private static bool IsOwn(March march) => march.CacheResource?.UserId == Game.Instance.User.Id;

    private IEnumerator WaitForMarch()
    {
        for (var timeout = 0f; !IsOnTheMap && timeout < Patience; timeout += Pause)
        {
            yield return Wait.Seconds(Pause);
            // An army that was out before the lesson lets it go on without the map ever having opened.
            march = MarchManager.HasInstance ? MarchManager.Instance.Marches.FirstOrDefault(IsOwn) : null;
        }
        while (IsOnTheMap && march!.TimeLeft > 0)
            yield return Wait.EndOfFrame;
        Finish();
    }
}
