namespace tovo.UI;

/// <summary>For a scrolling container with a child for every row: rows off the screen keep their room but rest.</summary>
public sealed class ContainerLoadOptimizer : Component
{
    public void GenerateCachedObjects()
    {
        StopAllRoutines();
        StartRoutine(Collect());
    }

    public void ClearExistingCachedObjects()
    {
        StopAllRoutines();
        foreach (var placeholder in Node.GetAllInChildren<DummyListItem>(includeInactive: true).ToList())
            placeholder.Release();
    }

    protected override void OnEnabled() => GenerateCachedObjects();

    private IEnumerator Collect()
    {
        yield return Wait.Until(() => Node.ChildCount > 0);
        yield return Wait.EndOfFrame;
        foreach (var row in Node.Children.Where(row => row.Active && row.Get<DummyListItem>() == null).ToList())
            Node.With<DummyListItem>(row.Name).SetRealObject(row);
    }
}
