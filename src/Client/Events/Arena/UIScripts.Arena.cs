/*
 * Gives typed access to the arena's windows and screens, for callers that need their methods and
 * not just their nodes.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIUserProfileBattleRoyale battleRoyaleHeroSelection => Window<UIUserProfileBattleRoyale>();
    public UIBattleRoyaleHowItWorks battleRoyaleHowItWorks => Window<UIBattleRoyaleHowItWorks>();
    public UISelectMarchTroopsBattleRoyale uiSelectMarchTroopsBattleRoyale => Window<UISelectMarchTroopsBattleRoyale>();
    public UIBattleRoyaleEndScreen uiBattleRoyaleEndScreen => Layers.Screens.Get<UIBattleRoyaleEndScreen>();
    /// <summary>
    /// Created inside the battle royale window at the first use and then kept, so the top menu
    /// belongs to the same view.
    /// </summary>
    public UIBattleRoyaleView uiBattleRoyaleView =>
        field ??= Node.With<UIBattleRoyaleView>().In(GameManager.Instance.uiWindows.battleRoyaleGame);
    public UIBattleRoyaleViewTopMenu uiBattleRoyaleViewTopMenu => uiBattleRoyaleView.TopMenu;
    public UIBattleRoyaleReportsMainWindow uiBattleRoyaleReports => Window<UIBattleRoyaleReportsMainWindow>();

    /// <summary>
    /// Any game type other than the main game gets the arena's reports.
    /// </summary>
    public MessageListWindow MessageListOf(GameType game) => game == GameType.MainGame ? uiMail : uiBattleRoyaleReports;
}
