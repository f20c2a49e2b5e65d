/*
 * Gives typed access to the lord's modals through the shared Modal method.
 */
namespace tovo.UI;

public sealed partial class UIModals
{
    public UIHeroLevelUpModal heroLevelUpModal => Modal<UIHeroLevelUpModal>();
    public UIModalChangePresetName modalChangePresetName => Modal<UIModalChangePresetName>();
}
