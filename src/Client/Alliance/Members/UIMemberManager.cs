namespace tovo.Alliances;

/// <summary>The window that holds the member views. It shows the one chosen last, and closes when none shows.</summary>
public sealed class UIMemberManager : View
{
    private Node viewHolder = null!;

    public UIMembersView MemberView { get; } = Node.With<UIMembersView>().Hidden();
    public UIMembersStats MembersStats { get; } = Node.With<UIMembersStats>().Hidden();
    public UIAllianceRankDescription AllianceRankPrivilegesDescription { get; } =
        Node.With<UIAllianceRankDescription>().Hidden();
    public UIMemberReinforceView ReinforceView { get; } = Node.With<UIMemberReinforceView>().Hidden();
    public Node? selectedView { get; private set; }

    public void SetMemberView() => selectedView = MemberView;

    public void SetMemberStatsView() => selectedView = MembersStats;

    public void SetReinforceView() => selectedView = ReinforceView;

    protected override Node Build() =>
        viewHolder = Ui.Stack(MemberView, MembersStats, AllianceRankPrivilegesDescription, ReinforceView);

    protected override void OnEnabled() => selectedView?.SetActive(true);

    protected override void OnDisabled()
    {
        foreach (var view in viewHolder.Children)
            view.SetActive(false);
    }

    // Once the privileges have been looked at, the member list is a step of the history by itself.
    protected override void OnUpdate()
    {
        if (UIWindow.current == Node && selectedView?.Active != true)
            UIWindow.GoBack();
    }
}
