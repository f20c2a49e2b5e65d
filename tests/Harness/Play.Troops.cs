/*
 * Builds the barracks panel, or the hospital's for any other type, and shows it in a "Troops"
 * screen on a layer of its own.
 */
namespace Zund.Harness;

public sealed partial class Play
{
    // TODO(buildings): open the real details window
    public Play OpenDetails(int type)
    {
        Node panel =
            type == BuildingsTypes.BARRACKS ? Node.With<UIBarracksWindow>().Node : Node.With<UIHospital>().Node;
        var window = GameManager.Instance.uiLayers.Windows.AddHidden("Details");
        UIWindow.Show(window.With(Theme.Screen("Troops", UIWindow.GoBack, panel.Grow())));
        return Wait(1);
    }
}
