/*
 * Finds the alliance modals by type at each access; the promo is handed out as a bare Node, the
 * others typed.
 */
namespace tovo.UI;

public sealed partial class UIModals
{
    public Node joinAlliancePromo => Modal<UIJoinAlliancePromo>();
    public UIManageAllianceMemberModal manageAllianceMemberModal => Modal<UIManageAllianceMemberModal>();
    public UIAllianceChangeUserRankModal changeAllianceUserRankModal => Modal<UIAllianceChangeUserRankModal>();
    public UIReinforceStatusModal reinforceStatusModal => Modal<UIReinforceStatusModal>();
}
