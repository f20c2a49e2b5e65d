/*
 * Creates the profile and skill tree windows hidden on first use and keeps each in its property's
 * field. UserProfilePanel and UISkillTree keep nothing and choose between two of them on every
 * read.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node userProfile =>
        field ??= layers.Windows.AddHidden(nameof(UIUserProfile)).Add(new UIUserProfile(withLord: true));
    public Node userProfileMultipleCommanders =>
        field ??= layers.Windows.AddHidden("UIUserProfileCommanders").Add(new UIUserProfile(withLord: false));
    public Node UserProfilePanel => Game.Instance.MultipleHeroesEnabled ? userProfileMultipleCommanders : userProfile;

    public Node uiHeroSkillTree => field ??= SkillTree(nameof(UIHeroSkillTree), GameType.MainGame);
    public Node uiBattleRoyaleHeroSkillTree =>
        field ??= SkillTree("UIBattleRoyaleHeroSkillTree", GameType.BattleRoyale);

    /// <summary>Shows <see cref="CommandersHandler.SelectedCommander"/>.</summary>
    public Node uiCommanderSkillTree => field ??= SkillTree("UICommanderSkillTree", GameType.MainGame);
    public Node UISkillTree => Game.Instance.MultipleHeroesEnabled ? uiCommanderSkillTree : uiHeroSkillTree;

    /// <summary>
    /// The name tells the nodes apart: the hero's and the commander's tree are both made for
    /// MainGame.
    /// </summary>
    private Node SkillTree(string name, GameType lord) => layers.Windows.AddHidden(name).Add(new UIHeroSkillTree(lord));
}
