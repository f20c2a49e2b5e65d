namespace tovo.Alliances;

/// <summary>For a player without an alliance: one tab to find one, and one to found his own.</summary>
public sealed class UIJoinAllianceWindow : View
{
    private ToggleGroup _tabs = null!;
    private Node _createTab = null!;

    public UIJoinAllianceTab JoinTab { get; private set; } = null!;

    protected override Node Build() =>
        Theme.Window(
            "Alliance",
            Theme.Tabs(out _tabs, ShowTab, "JoinAllianceTab", "CreateAllianceTab"),
            JoinTab = Node.With<UIJoinAllianceTab>().Grow(),
            _createTab = Node.With<UICreateAlliance>().Grow().Hidden()
        );

    // An officer may let the player in while he still looks around.
    protected override void OnEnabled() =>
        WhileEnabled(
            GameManager.AllianceChanged.Subscribe(() =>
            {
                if (Game.Instance.User.IsInAlliance)
                    UIWindow.CheckAndHideWindow(Node);
            })
        );

    protected override void OnDisabled() => _tabs.SelectedIndex = 0;

    private void ShowTab(int index)
    {
        JoinTab.SetActive(index == 0);
        _createTab.SetActive(index == 1);
    }
}
