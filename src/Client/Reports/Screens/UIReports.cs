/*
 * Shows the reports in the mail window. Enabling the tab requests them and subscribes to
 * GameManager.UpdateReports, whose array OnUpdateReports puts into the grid. Disabling it empties
 * the grid and resets the mail's lists, so nothing is kept between showings.
 */
namespace tovo.Reports;

/// <summary>The reports tab of the mail window, fetched whole at every showing.</summary>
public sealed class UIReports : MailPage
{
    private Node noReportsContainer = null!;

    /// <summary>
    /// The details page is looked up when the callback runs, not while the grid is being created.
    /// </summary>
    public ReportList reportGrid { get; } = ReportList.Create(GameType.MainGame, report => reportsScript.Show(report));

    private static UIReportDetails reportsScript => Mail.mailView.reportDetails;

    public void OnUpdateReports(JsonArray reports)
    {
        noReportsContainer.SetActive(reports.Count == 0);
        reportGrid.Show(reports);
        Mail.KeepTicks();
    }

    public void ClearElements()
    {
        if (GameManager.isShuttingDown)
            return;
        reportGrid.Clear();
        Mail.ResetLists();
    }

    protected override void OnEnabled()
    {
        Mail.activeType = UIMail.ReportType;
        // Hidden until a count is known, so that waiting for the reply does not look like having
        // no reports.
        noReportsContainer.SetActive(false);
        Manager.GetReports();
        WhileEnabled(GameManager.UpdateReports.Subscribe(OnUpdateReports));
        UIWindow.current = Node;
    }

    protected override void OnDisabled()
    {
        ClearElements();
        base.OnDisabled();
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            Theme.Banner("report_road", height: 260).ReachTo(600),
            Ui.Stack(reportGrid.Cover(), noReportsContainer = Theme.Empty("NoReports").Align(Align.Top)).Grow()
        );
}
