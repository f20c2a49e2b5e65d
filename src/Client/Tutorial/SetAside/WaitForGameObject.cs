namespace tovo.Tutorial;

/// <summary>The wait outlasts its state, and ends only with the machine's node.</summary>
public sealed class WaitForGameObject : StateAction
{
    /// <summary>Among the active nodes, also a path such as "Row/Icon".</summary>
    public string objectName { get; init; } = "";
    public string? finishEvent { get; init; }
    public bool searchInactive { get; init; }
    public Action<Node>? store { get; init; }

    public override string? ErrorCheck() => string.IsNullOrEmpty(objectName) ? "Specify Name." : null;

    protected override void OnEnter() => Machine.StartRoutine(WaitForObject());

    private Node? Search() =>
        searchInactive ? Stage.Root.FindDeep(objectName)
        : !objectName.Contains('/') ? Stage.Find(objectName)
        : Stage
            .Root.Subtree()
            .Select(node => node.Find(objectName))
            .FirstOrDefault(node => node?.ActiveInHierarchy == true);

    private IEnumerator WaitForObject()
    {
        Node? found;
        while ((found = Search()) == null)
            yield return null;
        store?.Invoke(found);
        Send(finishEvent);
        Finish();
    }
}
