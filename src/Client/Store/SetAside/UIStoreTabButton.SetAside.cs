namespace tovo.Store;

// What nothing calls now.
public sealed partial class UIStoreTabButton
{
    public void ShowNotification(int count) => notificationContainer.Hidden(false).Label.Text = $"{count}";
}
