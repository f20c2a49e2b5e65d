/*
 * Lists the other members by rank, each with a button that starts a shipment to him, or a notice
 * when there is nobody to list.
 */
namespace tovo.Alliances;

/// <summary>The allies to whom the marketplace can send resources.</summary>
public sealed class UIMembersViewMarketplace : MemberList
{
    private Node _nobody = null!;

    public void ShowSendResourcesWindow(AllianceMember allianceMember) =>
        GameManager.Instance.uiScripts.uiSendResources.SetMarch(allianceMember);

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            Theme.Section("MarketplaceChooseMember"),
            Ui.Stack(scrollView, _nobody = Theme.Empty("AllianceNoOtherMembers", "action_send").Hidden()).Grow()
        );

    protected override void AddRows(IEnumerable<AllianceMember> members)
    {
        foreach (var member in ByRank(members).Where(member => member.UserId != Game.Instance.User.Id))
        {
            var row = AddRow(UIMemberStatsItem.Template.Plain, member).Named(member.Name);
            row.Set(member);
            // For a member out of reach the button is hidden, while his row stays in the list.
            row.Offer("MarketplaceSend", () => ShowSendResourcesWindow(member), member.IsInReach);
        }
        // Looks at the rows and not at the members passed in, since the player himself is skipped:
        // an alliance of one shows the notice.
        _nobody.SetActive(scrollView.Content.ChildCount == 0);
    }
}
