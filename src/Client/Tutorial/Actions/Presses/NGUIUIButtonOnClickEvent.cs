namespace tovo.Tutorial;

/// <summary>Relays every click for as long as its state lasts.</summary>
public sealed class NGUIUIButtonOnClickEvent : StateAction
{
    private Button? button;

    public Func<Node?>? gameObject { get; init; }

    /// <summary>The machines to tell; by default its own.</summary>
    public StateMachine[]? eventTarget { get; init; }
    public string? sendEvent { get; init; }

    protected override void OnEnter()
    {
        if ((button = Resolve(gameObject)?.Get<Button>()) == null)
            Log.Error("{0} has no button to relay in {1}", Owner.Path, Machine.Current?.Name);
        button?.Clicked.Add(DoOnClick);
    }

    protected override void OnExit() => button?.Clicked.Remove(DoOnClick);

    private void DoOnClick() => Array.ForEach(eventTarget ?? [Machine], machine => machine.Send(sendEvent));
}
