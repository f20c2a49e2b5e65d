namespace tovo.UI;

// What nothing calls now.
public sealed partial class SuperScrollListWrapper
{
    public void SetClickCallback(OnItemRefresh callback) => onItemClick = callback;

    public void RefreshAllItems() => Refresh();

    public void RefreshSpecifiedItem(int dataIndex) => Refresh(dataIndex);
}
