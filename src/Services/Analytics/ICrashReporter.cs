/*
 * Declares how exceptions are reported, and for which user.
 */
namespace Zund.Services;

public interface ICrashReporter
{
    void SetUserId(string userId);
    void LogException(Exception exception);
}
