/*
 * Gives scripts typed access to the troop selection window.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UISelectMarchTroops uiSelectMarchTroops => Window<UISelectMarchTroops>();
}
