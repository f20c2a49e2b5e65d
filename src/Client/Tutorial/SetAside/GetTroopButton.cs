namespace tovo.Tutorial;

/// <summary>Listens to the first entry of a troop list, once it has one. Drags that begin there no longer scroll.</summary>
public sealed class GetTroopButton : PressAction
{
    public required Func<Node?> troopListing { get; init; }

    protected override void OnEnter() => GameManager.Instance.StartRoutine(IOnEnter());

    private IEnumerator IOnEnter()
    {
        while (troopListing() is not { ChildCount: > 0 })
            yield return null;
        var entry = troopListing()!.Children[0];
        entry.GetOrAdd<DragCatcher>();
        Listen(entry.Get<Button>());
        Finish();
    }

    private sealed class DragCatcher : Control
    {
        public override bool TakesDrag(PointerEvent pointer) => true;
    }
}
