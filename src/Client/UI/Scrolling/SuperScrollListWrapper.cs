namespace tovo.UI;

/// <summary>A recycling list, the content of a scroll view, that is filled and clicked by data index.</summary>
public sealed partial class SuperScrollListWrapper : RecyclingList
{
    public delegate void OnItemRefresh(Node item, int dataIndex);

    /// <summary>Set only from the area's SetAside folder.</summary>
    private OnItemRefresh? onItemClick;

    public void SetRefreshCallback(OnItemRefresh callback) => FillItem = callback.Invoke;

    public void SpawnNewList(Func<Node> template, int dataSize, float progress)
    {
        Clear();
        CreateItem = () => WithClick(template());
        Resize(dataSize);
        SetProgress(progress);
    }

    public void Resize(int dataSize) => Count = dataSize;

    public void SetProgress(float progress) => View.Progress = progress;

    private Node WithClick(Node item)
    {
        item.Name += $"{Pool.Count:000}";
        item.Get<Button>()?.Clicked.Add(() => OnItemClick(item));
        return item;
    }

    // The item's own handler may have taken its entry out of the list by now.
    private void OnItemClick(Node item)
    {
        if (Items.FirstOrDefault(shown => shown.Value == item) is { Value: not null } clicked)
            onItemClick?.Invoke(item, clicked.Key);
    }
}
