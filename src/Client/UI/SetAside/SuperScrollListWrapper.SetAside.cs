/*
 * Offers the list's view, counts, refreshing and click callback under further names, each passing
 * straight on to the wrapper's own members.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class SuperScrollListWrapper
{
    public ScrollView ScrollView => View;
    public Panel Panel => View.Node.Require<Panel>();
    /// <summary>
    /// Built on first use and then kept, so callers share one grid.
    /// </summary>
    public InternalGrid Grid => field ??= new InternalGrid(this);
    public int LineCapacity => PerLine;
    public int DataSize => Count;

    public void SetClickCallback(OnItemRefresh callback) => onItemClick = callback;

    public void RefreshAllItems() => Refresh();

    public void RefreshSpecifiedItem(int dataIndex) => Refresh(dataIndex);
}
