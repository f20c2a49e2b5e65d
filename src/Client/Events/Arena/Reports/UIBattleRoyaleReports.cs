/*
 * Lists the arena reports that belong to the present match, within the reports window. Enabling
 * the view makes it the current window, requests the reports and subscribes to their updates, and
 * each update goes through OnUpdateReports. Disabling it empties the list and resets the selection
 * in the main panel.
 */
namespace tovo.Events;

/// <summary>The battles, gatherings and scoutings of the present match, the newest first.</summary>
public sealed class UIBattleRoyaleReports(UIBattleRoyaleReportsMainWindow mainPanel) : View
{
    private Node goNoReports = null!;

    /// <summary>
    /// The details panel is looked up only when a report is opened, so it is not created before
    /// then.
    /// </summary>
    public ReportList reportGrid { get; } =
        ReportList.Create(GameType.BattleRoyale, report => mainPanel.reportsDetailsPanel.Show(report));

    /// <summary>
    /// A report without a readable date fails the comparison and is left out.
    /// </summary>
    public static bool IsOfThisMatch(JsonNode? report) =>
        report.Text("type") is "attack" or "gather" or "scout"
        && report.Date("timestamp") >= ArenaHelper.Instance.ArenaCurrentMatchTimer;

    public void OnUpdateReports(JsonArray reports)
    {
        reportGrid.Show(reports.Where(IsOfThisMatch));
        mainPanel.KeepTicks();
        goNoReports.SetActive(reportGrid.Count == 0);
    }

    protected override void OnEnabled()
    {
        // Hidden until the first answer, so that the player is not told there are no reports while
        // they are still loading.
        goNoReports.SetActive(false);
        UIWindow.current = Node;
        GameManager.Instance.GetReports();
        WhileEnabled(GameManager.UpdateReports.Subscribe(OnUpdateReports));
    }

    protected override void OnDisabled()
    {
        if (GameManager.isShuttingDown)
            return;
        reportGrid.Clear();
        mainPanel.ResetLists();
        UIWindow.CheckAndHideWindow(mainPanel.thisPanel);
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            Theme.Banner("event_banner_royale", height: 300),
            Ui.Stack(reportGrid.Cover(), goNoReports = Theme.Empty("NoReports").Align(Align.Top)).Grow()
        );
}
