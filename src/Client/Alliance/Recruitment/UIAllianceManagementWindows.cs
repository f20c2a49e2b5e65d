namespace tovo.Alliances;

/// <summary>The frame around the officers' pages, of which one shows at a time.</summary>
public sealed class UIAllianceManagementWindows : View
{
    public Label subWindowTitle { get; } = Theme.Title();
    public UIAllianceRecruitment allianceStatusWindow { get; } = Node.With<UIAllianceRecruitment>().Hidden();
    public UIManageAllianceInvitesWindow allianceInvitesWindow { get; } =
        Node.With<UIManageAllianceInvitesWindow>().Hidden();
    public Node allianceManagementContent { get; } = Ui.Stack().Grow();

    protected override Node Build() =>
        Theme.Window(subWindowTitle, allianceManagementContent.With(allianceStatusWindow, allianceInvitesWindow));

    // A demoted officer can do nothing here any more.
    protected override void OnEnabled() =>
        KeepUpToDate(() => allianceManagementContent.SetActive(AllianceRanks.Own >= AllianceRanks.Officer));
}
