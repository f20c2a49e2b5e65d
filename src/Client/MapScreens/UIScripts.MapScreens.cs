/*
 * Reaches the trade window, the tile bonus display and the kingdom view's top menu, each through
 * its own holder.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UISendResources uiSendResources => Window<UISendResources>();
    public UITileBonusDisplay uiTileBonus => Layers.Hud.Get<UITileBonusDisplay>();

    public UIKingdomViewTopMenu uiKingdomViewTopMenu =>
        GameManager.Instance.uiWindows.newKingdomView.Require<UIKingdomView>().TopMenu;
}
