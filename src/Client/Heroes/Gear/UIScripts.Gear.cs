/*
 * Hands out the views for equipment and supplies. Each lord's hall is created at its first use and
 * then kept, while the windows are looked up by type through Window.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    /// <summary>The lord's figure and slots, for his profile to hang in its layout.</summary>
    public UIHeroItems uiHeroItems => field ??= UIHeroItems.Create(GameType.MainGame);
    public UIHeroItems uiBattleRoyaleHeroItems => field ??= UIHeroItems.Create(GameType.BattleRoyale);
    public UIHeroEquipmentWindow uiHeroEquipmentWindow => Window<UIHeroEquipmentWindow>();
    /// <summary>
    /// Declared as the window type that both lords share, so callers can handle either one alike.
    /// </summary>
    public UIHeroEquipmentWindow uiBattleRoyaleHeroEquipmentWindow => Window<UIBattleRoyaleHeroEquipmentWindow>();
    public UIUpgradeEquipmentOverlay uiUpgradeEquipmentOverlay => Window<UIUpgradeEquipmentOverlay>();
    public UIHeroCategorySuppliesWindow uiHeroCategorySuppliesWindow => Window<UIHeroCategorySuppliesWindow>();
    public UIHeroSuppliesWindow uiHeroSuppliesWindow => Window<UIHeroSuppliesWindow>();
    public UIUpgradeSuppliesOverlay uiUpgradeSuppliesOverlay => Window<UIUpgradeSuppliesOverlay>();
    public UIEquipSuppliesConfirmationWindow uiEquipSuppliesConfirmation => Window<UIEquipSuppliesConfirmationWindow>();

    /// <summary>
    /// Asks the layer before touching a window's property, so a window that is not showing is left
    /// alone.
    /// </summary>
    public void ReloadShownSupplies()
    {
        if (Layers.Windows.IsShowing<UIHeroCategorySuppliesWindow>())
            uiHeroCategorySuppliesWindow.ReloadCategories();
        if (Layers.Windows.IsShowing<UIHeroSuppliesWindow>())
            uiHeroSuppliesWindow.ReloadWindow();
    }
}
