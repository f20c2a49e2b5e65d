/*
 * Gives callers the VIP window as a Node, fetched on each access.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node vipWindow => Window<UIVIPView>();
}
