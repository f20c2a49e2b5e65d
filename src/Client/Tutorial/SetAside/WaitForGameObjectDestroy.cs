namespace tovo.Tutorial;

/// <summary>The wait outlasts its state, and ends only with the machine's node.</summary>
public sealed class WaitForGameObjectDestroy : StateAction
{
    public Func<Node?>? gameObject { get; init; }
    public string? finishEvent { get; init; }

    protected override void OnEnter() => Machine.StartRoutine(WaitForObjectDestroy(Resolve(gameObject)));

    private IEnumerator WaitForObjectDestroy(Node? awaited)
    {
        while (awaited.IsAlive())
            yield return null;
        Send(finishEvent);
        Finish();
    }
}
