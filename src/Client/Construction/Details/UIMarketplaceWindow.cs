namespace tovo.Construction;

/// <summary>The marketplace's details: the allies to trade with, or the advice to find some.</summary>
public sealed class UIMarketplaceWindow : View
{
    private Node memberList = null!;
    private Node joinAlliance = null!;

    protected override Node Build() =>
        Ui.Stack(
            memberList = Node.With<UIMembersViewMarketplace>("Members").Hidden(),
            joinAlliance = AllianceWidgets.FindOne("MarketplaceNeedsAlliance")
        );

    protected override void OnEnabled() => KeepUpToDate(Show);

    private void Show()
    {
        var isMember = Game.Instance.User.IsInAlliance;
        memberList.SetActive(isMember);
        joinAlliance.SetActive(!isMember);
    }
}
