/*
 * Gives the same troop selection window as a plain node.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node marchTroopSelector => Window<UISelectMarchTroops>();
}
