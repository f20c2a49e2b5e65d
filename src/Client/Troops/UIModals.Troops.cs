/*
 * Gives access to the troop statistics modal, requested at each access.
 */
namespace tovo.UI;

public partial class UIModals
{
    public UITroopStatsModal troopStats => Modal<UITroopStatsModal>();
}
