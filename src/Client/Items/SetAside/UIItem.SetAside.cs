namespace tovo.Items;

// What nothing calls now.
public partial class UIItem
{
    public void SetSmallLayout() => amount.SetActive(false);
}
