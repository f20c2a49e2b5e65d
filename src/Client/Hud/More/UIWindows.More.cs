/*
 * Gives access to the more menu's page frame by its type.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node moreWindows => Window<UIMoreWindows>();
}
