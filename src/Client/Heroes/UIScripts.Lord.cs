/*
 * Gives typed access to the lord's skill trees and preset windows. A preset window is created
 * hidden on first use and then kept, while a tree is looked up on its UIWindows node at each
 * access.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIHeroSkillTree uiBattleRoyaleHeroSkillTree => TreeOn(windows => windows.uiBattleRoyaleHeroSkillTree);
    /// <summary>
    /// Not kept in a field, because the node behind it depends on MultipleHeroesEnabled.
    /// </summary>
    public UIHeroSkillTree UISkillTree => TreeOn(windows => windows.UISkillTree);

    public UIHeroPresetsWindow uiHeroPresetsWindow =>
        field ??= PresetsWindow(nameof(UIHeroPresetsWindow), GameType.MainGame);

    public UIHeroPresetsWindow uiBattleRoyaleHeroPresetsWindow =>
        field ??= PresetsWindow("UIBattleRoyaleHeroPresetsWindow", GameType.BattleRoyale);

    public UIHeroPresetsWindow PresetsWindowOf(GameType lord) =>
        lord == GameType.MainGame ? uiHeroPresetsWindow : uiBattleRoyaleHeroPresetsWindow;

    private UIHeroPresetsWindow PresetsWindow(string name, GameType lord) =>
        Layers.Windows.AddHidden(name).Add(new UIHeroPresetsWindow(lord));

    private static UIHeroSkillTree TreeOn(Func<UIWindows, Node> window) =>
        window(GameManager.Instance.uiWindows).Require<UIHeroSkillTree>();
}
