/*
 * Gives a test a fresh stage, a clock that moves only on demand and a list of what was logged.
 * xUnit builds a new instance for each test, so the constructor resets the shared stage and logger
 * before the test body runs.
 */
using Serilog;
using Serilog.Core;
using Serilog.Events;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Zund.Engine.Tests;

/// <summary>An empty stage on a fake clock, with the log captured.</summary>
public abstract class StageTest : ILogEventSink
{
    protected StageTest()
    {
        Log.Logger = new LoggerConfiguration().WriteTo.Sink(this).CreateLogger();
        Stage.Reset(Time);
    }

    protected FakeTimeProvider Time { get; } = new();
    protected List<LogEvent> Logged { get; } = [];

    void ILogEventSink.Emit(LogEvent logEvent) => Logged.Add(logEvent);

    protected void Frame(double seconds = 0.02)
    {
        // The clock moves first, as the frame reads the time passed from it.
        Time.Advance(TimeSpan.FromSeconds(seconds));
        Stage.Frame();
    }

    protected void Frames(int count, double seconds = 0.02)
    {
        for (var i = 0; i < count; i++)
            Frame(seconds);
    }
}
