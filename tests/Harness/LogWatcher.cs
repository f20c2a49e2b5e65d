/*
 * Collects log entries as text in two queues: one of everything, one of problems. Emit fills both
 * from whichever thread logs; ThrowOnProblems empties the second and throws if anything in it was
 * not tolerated. Tolerated is read only then, so a phrase added after the entry was logged still
 * excuses it.
 */
using System.Collections.Concurrent;
using Serilog.Core;
using Serilog.Events;

namespace Zund.Harness;

/// <summary>Keeps the log, from any thread, and picks out what fails a scenario.</summary>
internal sealed class LogWatcher : ILogEventSink
{
    /// <summary>What a player's log has as a warning or a note, but no scenario should meet.</summary>
    private static readonly string[] Faults =
    [
        "Missing term",
        "Missing sprite",
        "The task queue is full",
        "ServerUnknownRoute",
    ];

    private readonly ConcurrentQueue<string> _lines = [];
    private readonly ConcurrentQueue<(string Line, Exception? Cause)> _problems = [];

    public IReadOnlyCollection<string> Lines => _lines;
    public List<string> Tolerated { get; } = [];

    public void Emit(LogEvent entry)
    {
        var line = $"{entry.Level}: {entry.RenderMessage()} {entry.Exception?.Message}".TrimEnd();
        _lines.Enqueue(line);
        // The phrase may stand anywhere in the line, in the same case, so a warning with "Missing
        // sprite" counts like an error.
        if (entry.Level >= LogEventLevel.Error || Array.Exists(Faults, line.Contains))
            _problems.Enqueue((line, entry.Exception));
    }

    public void ThrowOnProblems()
    {
        if (_problems.IsEmpty)
            return;
        List<(string Line, Exception? Cause)> found = [];
        // Tolerated lines leave the queue too, so a second call reports only what came since.
        while (_problems.TryDequeue(out var problem))
            if (!Tolerated.Exists(problem.Line.Contains))
                found.Add(problem);
        if (found.Count > 0)
            throw new PlayException(
                string.Join('\n', found.Select(problem => problem.Line).Distinct()),
                found.Find(problem => problem.Cause != null).Cause
            );
    }
}
