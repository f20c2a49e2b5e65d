using System.Diagnostics;
using Raylib_cs;
using Zund.Desktop;

namespace Zund.Bench;

/// <summary>What one frame took, in milliseconds: by the clock, then in CPU time of the main thread and of all.</summary>
internal readonly record struct FrameCost(double Update, double Whole, double Cpu, double AllCpu, long Allocated);

/// <summary>Runs the window's frames as the game does, and times them.</summary>
internal sealed class Frames(GameWindow window)
{
    public const double BudgetMs = GameWindow.FrameSeconds * 1000;

    /// <summary>Does the action, if any, within the frame, and does not wait for the next.</summary>
    public FrameCost Uncapped(Action? action = null)
    {
        var (start, cpu, allCpu, allocated) = (
            Stopwatch.GetTimestamp(),
            Native.ThreadCpuMs,
            Native.ProcessCpuMs,
            GC.GetAllocatedBytesForCurrentThread()
        );
        action?.Invoke();
        window.Update();
        var update = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        window.Draw();
        Native.glFinish();
        return new FrameCost(
            update,
            Stopwatch.GetElapsedTime(start).TotalMilliseconds,
            Native.ThreadCpuMs - cpu,
            Native.ProcessCpuMs - allCpu,
            GC.GetAllocatedBytesForCurrentThread() - allocated
        );
    }

    public FrameCost Next(Action? action = null)
    {
        if (Stage.QuitRequested || Raylib.WindowShouldClose())
            throw new OperationCanceledException();
        var cost = Uncapped(action);
        Thread.Sleep(TimeSpan.FromMilliseconds(Math.Max(0, BudgetMs - cost.Whole)));
        return cost;
    }

    /// <summary>Does the action in the first frame, and runs on for that long after it.</summary>
    public List<FrameCost> For(double seconds, Action? action = null)
    {
        List<FrameCost> costs = [Next(action)];
        for (var end = Clock.RealTime + seconds; Clock.RealTime < end; )
            costs.Add(Next());
        return costs;
    }

    public void Until(Func<bool> condition)
    {
        for (var end = Clock.RealTime + 60; !condition(); Next())
            if (Clock.RealTime > end)
                throw new TimeoutException("The game did not get there in a minute");
    }
}
