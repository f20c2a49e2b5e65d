/*
 * Builds the requests that mark a report as read and that fetch the reports, and hands back
 * enumerators for the caller to run.
 */
namespace tovo.Net;

public partial class RequestManager
{
    public IEnumerator ReadReport(int reportId, Response response) =>
        Send("city.messagesHandler.readReport", response, new() { ["reportId"] = reportId });

    public IEnumerator GetReports(Response response) => Fetch("city.cityHandler.getReports", response);
}
