/*
 * Appends one line per report: the time, the service, what happened and any details as JSON. Files
 * that cannot be written cost the report, not the caller's work.
 */
using System.Text.Json;

namespace Zund.Services;

/// <summary>Where analytics, attribution and crash reports end: two local files of bounded size. Nothing is sent.</summary>
public sealed class ReportLog(string path, TimeProvider clock, int maxBytes = 256 * 1024)
{
    private readonly Lock _gate = new();

    public void Write(string service, string what, object? details = null)
    {
        var line =
            $"{clock.GetUtcNow():O} {service} {what} {(details is null ? "" : JsonSerializer.Serialize(details))}";
        try
        {
            // The size check, the move and the append must be one step, or two threads could both
            // move the file and overwrite the older reports.
            lock (_gate)
            {
                // The check precedes the append, so a file can pass maxBytes by its last entry.
                if (new FileInfo(path) is { Exists: true } file && file.Length >= maxBytes)
                    file.MoveTo(path + ".old", overwrite: true);
                File.AppendAllLines(path, [line.TrimEnd()]);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Debug("A report was dropped: {Reason}", error.Message);
        }
    }
}
