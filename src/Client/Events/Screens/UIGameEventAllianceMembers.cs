namespace tovo.Events;

/// <summary>What each member of the alliance has scored, as last asked for.</summary>
public sealed class UIGameEventAllianceMembers : View
{
    private readonly Node grid = Ui.Column();
    private ScrollView scrollView = null!;

    protected override Node Build() =>
        Theme.Window(
            "EventAllianceParticipation",
            Theme.Banner("event_banner_train", Theme.Strong("EventAllianceParticipationInfo")),
            scrollView = Theme.List(Theme.Card(grid))
        );

    protected override void OnEnabled()
    {
        KeepUpToDate(Fill);
        scrollView.ScrollToStart();
        // The event's own page asks for the new members.
        WhileEnabled(GameManager.AllianceChanged.Subscribe(() => UIWindow.CheckAndHideWindow(Node)));
    }

    protected override void OnDisabled() => grid.DestroyChildren();

    private void Fill()
    {
        grid.DestroyChildren();
        UIGameEventAllianceMemberDisplay.AddRows(grid, Game.Instance.AllianceEventMembers.Elements());
    }
}
