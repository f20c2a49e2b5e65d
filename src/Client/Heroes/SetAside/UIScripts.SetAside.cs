/*
 * Finds the lord's and the commander's skill trees through TreeOn, each with its own window
 * selector.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIScripts
{
    public UIHeroSkillTree uiHeroSkillTree => TreeOn(windows => windows.uiHeroSkillTree);
    public UIHeroSkillTree uiCommanderSkillTree => TreeOn(windows => windows.uiCommanderSkillTree);
}
