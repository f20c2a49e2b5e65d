/*
 * Gives access to the arena's windows as nodes, the form in which UIWindow.Show receives them, as
 * when the troop selection opens itself.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node battleRoyaleSelectTroops => Window<UISelectTropsBattleRoyale>();
    public Node battleRoyaleHeroSelection => Window<UIUserProfileBattleRoyale>();
    public Node battleRoyaleReports => Window<UIBattleRoyaleReportsMainWindow>();
    public Node marchTroolSelectorBattleRoyale => Window<UISelectMarchTroopsBattleRoyale>();
    public Node buildingDetailsBattleRoyale => Window<UIBattleRoyaleWatchtower>();
}
