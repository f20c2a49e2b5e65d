using System.Collections.Concurrent;
using Serilog.Core;
using Serilog.Events;

namespace Zund.Harness;

/// <summary>Keeps the log, from any thread, and picks out what fails a scenario.</summary>
internal sealed class LogWatcher : ILogEventSink
{
    private readonly ConcurrentQueue<string> _lines = [];
    private readonly ConcurrentQueue<(string Line, Exception? Cause)> _problems = [];

    public IReadOnlyCollection<string> Lines => _lines;
    public List<string> Tolerated { get; } = [];

    public void Emit(LogEvent entry)
    {
        var line = $"{entry.Level}: {entry.RenderMessage()} {entry.Exception?.Message}".TrimEnd();
        _lines.Enqueue(line);
        var template = entry.MessageTemplate.Text;
        var missing = template.StartsWith("Missing term") || template.StartsWith("Missing sprite");
        if (missing || entry is { Level: >= LogEventLevel.Error, Exception: not null })
            _problems.Enqueue((line, entry.Exception));
    }

    public void ThrowOnProblems()
    {
        if (_problems.IsEmpty)
            return;
        List<(string Line, Exception? Cause)> found = [];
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
