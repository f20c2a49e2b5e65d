namespace tovo.Reports;

/// <summary>The window whose list a report's page is opened from.</summary>
public interface IReportWindow
{
    Node thisPanel { get; }
    int? activeMessageId { get; set; }

    void CloseQuickAction();

    void DeleteCurrentMessage();
}
