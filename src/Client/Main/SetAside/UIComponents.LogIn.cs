/*
 * Gives access to the kicked panel through the overlay layer.
 */
namespace tovo.UI;

public sealed partial class UIComponents
{
    public UIKickedFromServer KickedFromServer => layers.Overlays.Get<UIKickedFromServer>();
}
