/*
 * Keeps a list of pending calls that Run checks against game time once a frame. Callbacks may
 * start or cancel timers while Run loops, so Cancel only marks entries as over, and Run removes
 * them after its loop.
 */
namespace Zund.Engine;

/// <summary>Delayed and repeated calls on the main thread, in game time.</summary>
internal static class Timers
{
    private static readonly List<Entry> Entries = [];

    public static void Start(object owner, Action action, double delay, double interval) =>
        Entries.Add(new Entry(owner, action, interval) { Due = Clock.Time + delay });

    public static void Cancel(object owner, Action? action)
    {
        foreach (var entry in Entries)
            entry.IsOver |= entry.Matches(owner, action);
    }

    public static bool IsPending(object owner, Action? action) => Entries.Exists(entry => entry.Matches(owner, action));

    public static void Clear() => Entries.Clear();

    public static void Run()
    {
        // The count is fixed beforehand, so a timer started by a callback waits for the next run,
        // even with no delay.
        for (int i = 0, count = Entries.Count; i < count; i++)
            Entries[i].FireIfDue(Clock.Time);
        Entries.RemoveAll(static entry => entry.IsOver);
    }

    private sealed class Entry(object owner, Action action, double interval)
    {
        public double Due { get; set; }
        public bool IsOver { get; set; }

        public bool Matches(object byOwner, Action? byAction) =>
            !IsOver && owner == byOwner && (byAction == null || action == byAction);

        // A long frame gives one call, not a burst, and the repeat keeps its beat.
        public void FireIfDue(double now)
        {
            if (IsOver || now < Due)
                return;
            // With Due 2, an interval of 1 and now 4.5, Due moves by 3 to 5: one call now, the
            // missed beats skipped.
            if (interval > 0)
                Due += (Math.Floor((now - Due) / interval) + 1) * interval;
            else
                IsOver = true;
            Stage.Guard(action);
        }
    }
}
