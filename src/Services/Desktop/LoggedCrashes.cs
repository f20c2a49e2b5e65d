/*
 * Appends user ids and full exception texts to the report log as "crashes" entries.
 */
namespace Zund.Services;

public sealed class LoggedCrashes(ReportLog log) : ICrashReporter
{
    public void SetUserId(string userId) => log.Write("crashes", "user", userId);

    public void LogException(Exception exception) => log.Write("crashes", "exception", exception.ToString());
}
