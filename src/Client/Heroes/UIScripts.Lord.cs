namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIHeroSkillTree uiHeroSkillTree => TreeOn(windows => windows.uiHeroSkillTree);
    public UIHeroSkillTree uiBattleRoyaleHeroSkillTree => TreeOn(windows => windows.uiBattleRoyaleHeroSkillTree);
    public UIHeroSkillTree uiCommanderSkillTree => TreeOn(windows => windows.uiCommanderSkillTree);
    public UIHeroSkillTree UISkillTree => TreeOn(windows => windows.UISkillTree);

    private static UIHeroSkillTree TreeOn(Func<UIWindows, Node> window) =>
        window(GameManager.Instance.uiWindows).Require<UIHeroSkillTree>();
}
