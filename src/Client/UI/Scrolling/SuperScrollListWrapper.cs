namespace tovo.UI;

/// <summary>A recycling list, the content of a scroll view, that is filled and clicked by data index.</summary>
public sealed class SuperScrollListWrapper : RecyclingList
{
    public delegate void OnItemRefresh(Node item, int dataIndex);

    private OnItemRefresh? onItemClick;

    public ScrollView ScrollView => View;
    public int LineCapacity => PerLine;
    public int DataSize => Count;

    public void SetRefreshCallback(OnItemRefresh callback) => FillItem = callback.Invoke;

    public void SetClickCallback(OnItemRefresh callback) => onItemClick = callback;

    public void SpawnNewList(Func<Node> template, int dataSize, float progress)
    {
        Clear();
        CreateItem = () => WithClick(template());
        Resize(dataSize);
        SetProgress(progress);
    }

    public void Resize(int dataSize) => Count = dataSize;

    public void SetProgress(float progress) => View.Progress = progress;

    public void RefreshAllItems() => Refresh();

    public void RefreshSpecifiedItem(int dataIndex) => Refresh(dataIndex);

    private Node WithClick(Node item)
    {
        item.Get<Button>()?.Clicked.Add(() => onItemClick?.Invoke(item, Items.First(shown => shown.Value == item).Key));
        return item;
    }
}
