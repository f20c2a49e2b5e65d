/*
 * Frames the arena's report list as a message list window and gives the base class its rows and
 * ids. Build creates the list panel hidden, and OnEnabled shows it, after which the panel fetches
 * its own reports. A change in the unread count fetches them again, and closing the window hides
 * the panel.
 */
namespace tovo.Events;

/// <summary>Takes the mail window's place during a match.</summary>
public sealed class UIBattleRoyaleReportsMainWindow : MessageListWindow
{
    public UIBattleRoyaleReports reportsPanel { get; private set; } = null!;
    public List<UIInboxMessage> reportMessages => reportsPanel.reportGrid.RowsInSight;

    /// <summary>
    /// Created at the first use and kept from then on, in a hidden layer of its own.
    /// </summary>
    public UIReportDetails reportsDetailsPanel =>
        field ??= Manager
            .uiLayers.Windows.AddHidden("Arena Report")
            .Add(new UIReportDetails { type = GameType.BattleRoyale });

    protected override List<UIInboxMessage> Rows => reportMessages;
    protected override IEnumerable<int> ListedIds => reportsPanel.reportGrid.Ids;

    /// <summary>
    /// The list panel calls this when it is disabled, so that no selection outlives the rows it
    /// refers to.
    /// </summary>
    public void ResetLists()
    {
        selectedMessages = [];
        CloseQuickAction();
    }

    protected override void FetchList(bool loader) => Manager.GetReports(loader);

    protected override void OnEnabled()
    {
        (activeMessageId, activeType) = (null, UIMail.ReportType);
        UIWindow.Show(reportsPanel, hideLauncherWindow: false);
        WhileEnabled(GameManager.UpdateUnreadArenaReports.Subscribe(OnUnreadReports));
    }

    protected override void OnDisabled()
    {
        GameManager.IsMailWindowOpen.Value = false;
        reportsPanel.SetActive(false);
    }

    protected override Node Build()
    {
        reportsPanel = new Node(nameof(UIBattleRoyaleReports)).Hidden().Add(new UIBattleRoyaleReports(this));
        return Theme.Screen(
            "ReportsTab",
            () => UIWindow.ShowClean(null),
            WithQuickActions(Ui.Stack(reportsPanel).Grow())
        );
    }

    /// <summary>
    /// The count itself is not used. It only signals a change, and the list is fetched without a
    /// loader if it is the current window.
    /// </summary>
    private void OnUnreadReports(int count)
    {
        if (UIWindow.current == reportsPanel.Node)
            FetchList(loader: false);
    }
}
