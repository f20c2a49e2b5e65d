namespace tovo.Events;

/// <summary>The battles, gatherings and scoutings of the present match, the newest first.</summary>
public sealed class UIBattleRoyaleReports(UIBattleRoyaleReportsMainWindow mainPanel) : View
{
    private ScrollView reportScrollView = null!;
    private Node goNoReports = null!;

    public void OnUpdateReports(JsonArray reports)
    {
        ClearRows();
        foreach (var report in reports.Reverse().Where(IsOfThisMatch).Select(Report.Create).OfType<Report>())
        {
            var row = UIReportMessage.Create(report, GameType.BattleRoyale).In(reportScrollView.Content);
            row.OnClick(() => mainPanel.reportsDetailsPanel.Show(report));
            mainPanel.reportMessages.Add(row);
        }
        goNoReports.SetActive(mainPanel.reportMessages.Count == 0);
        UIInbox.SortRows(reportScrollView.Content);
        reportScrollView.ScrollToStart();
    }

    protected override void OnEnabled()
    {
        goNoReports.SetActive(false);
        UIWindow.current = Node;
        GameManager.Instance.GetReports();
        WhileEnabled(
            () => GameManager.UpdateReports += OnUpdateReports,
            () => GameManager.UpdateReports -= OnUpdateReports
        );
    }

    protected override void OnDisabled()
    {
        if (GameManager.isShuttingDown)
            return;
        ClearRows();
        UIWindow.CheckAndHideWindow(mainPanel.thisPanel);
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            Theme.Banner("event_banner_royale", height: 300),
            Ui.Stack(reportScrollView = Theme.List(), goNoReports = Theme.Empty("NoReports").Align(Align.Top)).Grow()
        );

    private static bool IsOfThisMatch(JsonNode? report) =>
        report.Text("type") is "attack" or "gather" or "scout"
        && report.Date("timestamp") >= ArenaHelper.Instance.ArenaCurrentMatchTimer;

    private void ClearRows()
    {
        reportScrollView.Content.DestroyChildren();
        mainPanel.ResetLists();
    }
}
