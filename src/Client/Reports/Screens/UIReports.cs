namespace tovo.Reports;

/// <summary>The reports tab of the mail window.</summary>
public sealed class UIReports : MailPage
{
    // TODO(reports): fetch the reports and list them
    protected override void OnEnabled()
    {
        Mail.activeType = UIMail.ReportType;
        Mail.ResetLists();
    }

    protected override Node Build() => Theme.Empty("ComingSoon");
}
