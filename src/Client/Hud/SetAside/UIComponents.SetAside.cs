/*
 * Forwards to parts of the header, footer and overlay, looking each up anew on every read.
 */
namespace tovo.UI;

// What nothing asks for now.
public sealed partial class UIComponents
{
    public Node headerPowerLabel => Header.PowerText;
    public Node questsButton => UIManager.Instance.GameFooter.missionsButton;
    public Node cityViewTopMenu => Overlay.CityMenu;
    public Node kingdomViewTopMenu => Overlay.KingdomMenu;
}
