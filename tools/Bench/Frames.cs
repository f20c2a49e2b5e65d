using System.Diagnostics;
using Raylib_cs;
using Zund.Desktop;
using Zund.Protocol;

namespace Zund.Bench;

/// <summary>What one frame took, in milliseconds: by the clock, then in CPU time of the main thread and of all.</summary>
internal readonly record struct FrameCost(double Update, double Whole, double Cpu, double AllCpu, long Allocated);

/// <summary>Runs the window's frames as the game does, and times them.</summary>
internal sealed class Frames(GameWindow window, SkippingClock clock)
{
    public const double BudgetMs = GameWindow.FrameSeconds * 1000;

    /// <summary>While set, the rest between two frames is skipped, unless the server or a painter is at work in it.</summary>
    public bool SkipsRests { get; set; }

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
        Rest(cost.Whole);
        return cost;
    }

    /// <summary>Passes over what is not measured: the action, and that long after it. Only the last frame is drawn.</summary>
    public void Hurry(double seconds, Action? action = null)
    {
        action?.Invoke();
        for (var end = Clock.RealTime + seconds; Clock.RealTime < end; Rest(spentMs: 0))
            window.Update();
        Next();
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
        if (!Reach(condition))
            throw new TimeoutException("The game did not get there in a minute");
    }

    /// <summary>Runs until the condition holds; false if it does not within a minute.</summary>
    public bool Reach(Func<bool> condition)
    {
        for (var end = Clock.RealTime + 60; !condition(); Next())
            if (Clock.RealTime > end)
                return false;
        return true;
    }

    private void Rest(double spentMs)
    {
        var (start, rest) = (Stopwatch.GetTimestamp(), TimeSpan.FromMilliseconds(Math.Max(0, BudgetMs - spentMs)));
        if (!SkipsRests || RasterBudget.IsFilling)
            Thread.Sleep(rest);
        else if (Traffic.On(clock).Settles(rest) && rest - Stopwatch.GetElapsedTime(start) is { Ticks: > 0 } left)
            clock.Skip(left);
    }
}
