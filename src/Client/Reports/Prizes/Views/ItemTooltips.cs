/*
 * Opens the tooltip window at an icon's position, and does nothing when there is no item to
 * describe.
 */
namespace tovo.Reports;

internal static class ItemTooltips
{
    public static void Show(Image icon, ITooltipData? item)
    {
        if (item != null)
            GameManager.Instance.uiScripts.UiTooltipModal.Show(icon.Node.Position, item);
    }
}
