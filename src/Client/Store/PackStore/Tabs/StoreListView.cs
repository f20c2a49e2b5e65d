namespace tovo.Store;

/// <summary>A tab that lists one card for each of its packs.</summary>
public abstract class StoreListView<TCard, TPack>(string logName) : StoreTabView(logName)
    where TCard : PackCard<TPack>, new()
    where TPack : IAPStoreProduct
{
    protected SuperScrollListWrapper _listWrapper = null!;

    private List<TPack> _entries = [];
    private float? _columnWidth;

    protected override void OnCreated()
    {
        base.OnCreated();
        _listWrapper.SetRefreshCallback(OnItemRefresh);
        _listWrapper.SpawnNewList(() => Node.With<TCard>(), 0, 0);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _listWrapper.SetProgress(0);
    }

    protected void ShowPacks(IEnumerable<TPack> packs)
    {
        _entries = [.. packs.OrderBy(_uiStorePacks.Rank)];
        if (_columnWidth is { } width)
            _listWrapper.CellLength = _entries.Count == 2 ? (ViewWidth - _listWrapper.Gap) / 2 : width;
        _listWrapper.Resize(_entries.Count);
    }

    /// <summary>Cards one below the other.</summary>
    protected Node Rows(float height)
    {
        _listWrapper = Node.With<SuperScrollListWrapper>();
        (_listWrapper.CellLength, _listWrapper.Gap) = (height, Theme.SmallGap);
        return Ui.Scroll(_listWrapper).WithScrollBar();
    }

    /// <summary>Cards side by side, in the height that is left. A third one peeks in from the edge; two fill the width.</summary>
    protected Node Columns(float width)
    {
        _columnWidth = width;
        return PackWidgets.Sideways(out _listWrapper, width, Theme.SmallGap).Grow();
    }

    private float ViewWidth => _listWrapper.View.Node.Widget.Size.X;

    private void OnItemRefresh(Node row, int index) => row.Require<TCard>().Set(_entries[index]);
}
