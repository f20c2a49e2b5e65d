/*
 * Passes on the overlay's free gold button, read at each access.
 */
namespace tovo.UI;

public sealed partial class UIComponents
{
    public Node freeGoldButton => Overlay.FreeGoldButton;
}
