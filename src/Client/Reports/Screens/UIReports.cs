namespace tovo.Reports;

/// <summary>The reports tab of the mail window, fetched whole at every showing.</summary>
public sealed class UIReports : MailPage
{
    private ScrollView reportScrollView = null!;
    private Node noReportsContainer = null!;

    private static UIReportDetails reportsScript => Mail.mailView.reportDetails;
    private Node reportGrid => reportScrollView.Content;

    public void OnUpdateReports(JsonArray reports)
    {
        ClearElements();
        noReportsContainer.SetActive(reports.Count == 0);
        // Of two that were filed in the same instant, the later comes first too.
        foreach (var report in reports.Reverse().Select(Report.Create).OfType<Report>())
        {
            var row = UIReportMessage.Create(report, GameType.MainGame).In(reportGrid);
            row.OnClick(() => reportsScript.Show(report));
            Mail.reportMessages.Add(row);
        }
        UIInbox.SortRows(reportGrid);
        reportScrollView.ScrollToStart();
    }

    public void ClearElements()
    {
        if (GameManager.isShuttingDown)
            return;
        reportGrid.DestroyChildren();
        Mail.ResetLists();
    }

    protected override void OnEnabled()
    {
        Mail.activeType = UIMail.ReportType;
        noReportsContainer.SetActive(false);
        Manager.GetReports();
        GameManager.UpdateReports += OnUpdateReports;
        UIWindow.current = Node;
    }

    protected override void OnDisabled()
    {
        GameManager.UpdateReports -= OnUpdateReports;
        ClearElements();
        base.OnDisabled();
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            Theme.Banner("report_road", height: 220),
            Ui.Stack(reportScrollView = Theme.List(), noReportsContainer = Theme.Empty("NoReports").Align(Align.Top))
                .Grow()
        );
}
