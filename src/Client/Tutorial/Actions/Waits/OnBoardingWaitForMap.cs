namespace tovo.Tutorial;

/// <summary>Gives the map a second to open.</summary>
public sealed class OnBoardingWaitForMap : StateAction
{
    protected override void OnEnter() => GameManager.Instance.StartRoutine(WaitForMap());

    private IEnumerator WaitForMap()
    {
        yield return Wait.Seconds(1);
        Finish();
    }
}
