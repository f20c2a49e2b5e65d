namespace tovo.Tutorial;

/// <summary>Switches several controls on or off; one that is already as wanted is left alone.</summary>
public sealed class UiSetIsInteractableMulti : InstantAction
{
    private readonly List<Control> changedEntries = [];

    public Func<Node?>[] gameObjects { get; init; } = [];

    /// <summary>One for each of <see cref="gameObjects"/>; a missing one is true.</summary>
    public bool[] isInteractable { get; init; } = [];
    public bool? applyToAll { get; init; }

    /// <summary>Also sets the controls below each, which leaving the state does not reset.</summary>
    public bool recursive { get; init; }
    public bool resetOnExit { get; init; }

    protected override void Apply()
    {
        changedEntries.Clear();
        foreach (var (index, target) in gameObjects.Index())
        {
            var wanted = applyToAll ?? (index >= isInteractable.Length || isInteractable[index]);
            if (Resolve(target)?.Get<Control>() is not { } control || control.Interactable == wanted)
                continue;
            changedEntries.Add(control);
            foreach (var each in recursive ? control.Node.GetAllInChildren<Control>() : [control])
                each.Interactable = wanted;
        }
    }

    protected override void OnExit()
    {
        if (resetOnExit)
            changedEntries.ForEach(control => control.Interactable = !control.Interactable);
    }
}
