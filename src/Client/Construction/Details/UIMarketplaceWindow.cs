namespace tovo.Construction;

/// <summary>The marketplace's details: the allies to trade with, or the advice to find some.</summary>
public sealed class UIMarketplaceWindow : View
{
    private Node memberList = null!;
    private Node joinAlliance = null!;

    protected override Node Build() =>
        Ui.Stack(
            // TODO(alliance): list the members, each with a button that sends resources
            memberList = Ui.Column(
                    Theme.SmallGap,
                    Theme.Section("MarketplaceChooseMember"),
                    Theme.Empty("ComingSoon", "action_send").Grow()
                )
                .Named("Members"),
            joinAlliance = Theme
                .Parchment(
                    Theme.Icon("icon_alliance", 260),
                    Theme.Body("MarketplaceNeedsAlliance").Centered().Margin(60, 20),
                    // TODO(alliance): open the join-alliance window
                    Theme.Button("MarketplaceFindAlliance", GameManager.Instance.ShowComingSoonNotification, Tone.Blue)
                )
                .AlignChildren(Align.Center)
        );

    protected override void OnEnabled()
    {
        var isMember = Game.Instance.User.IsInAlliance;
        memberList.SetActive(isMember);
        joinAlliance.SetActive(!isMember);
    }
}
