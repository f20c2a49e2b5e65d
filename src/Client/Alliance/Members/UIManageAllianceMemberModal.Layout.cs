/*
 * Lays out the modal about one member: portrait, name and rank above a grid of actions. Build
 * stores the labels and tiles in the fields that Show and ShowRights later fill or switch, and
 * ties each tile to its handler.
 */
using static tovo.Alliances.AllianceWidgets;

namespace tovo.Alliances;

public sealed partial class UIManageAllianceMemberModal
{
    /// <summary>
    /// Five tiles in three columns make a row of three and one of two. ShowRights disables tiles
    /// instead of hiding them, so none changes its place.
    /// </summary>
    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("ManageMemberTitle"),
            () => UIModal.Instance.Hide(Node),
            Theme.Well(
                Ui.Row(
                    28,
                    Theme.Portrait(out _portrait, size: 180),
                    Ui.Column(
                            8,
                            userName = Theme.Heading().FontSize(48).Plain().OneLine(),
                            Ui.Row(8, _rankBadge = Theme.Icon(), _rank = Theme.Strong().OneLine().Grow())
                        )
                        .Grow()
                )
            ),
            Ui.Grid(
                3,
                Theme.SmallGap,
                messageButton = Tile("mail_icon", "ManageMemberMessage", MessageUser),
                goToButton = Tile("icon_map", "ManageMemberGoTo", GoToUser),
                promoteOrDemoteButton = Tile("alliance_rank_3", "ManageMemberRank", PromoteOrDemoteUser),
                transferLeadership = Tile("icon_crown", "ManageMemberTransfer", TransferLeadershipToUser),
                kickButton = Tile("alliance_kick", "Kick", KickUser)
            )
        );
}
