/*
 * Gives access to the older city window by its type.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node cityScrollView => Window<UICityScrollView>();
}
