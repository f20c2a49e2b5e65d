namespace Zund.Engine;

internal static class RoutineRunner
{
    private static readonly List<Routine> Running = [];

    /// <summary>
    /// Grows twice a frame: at its start and before its end. A routine never resumes in the pass in which it yielded,
    /// so "the next frame" holds even for one started before this frame's routines ran.
    /// </summary>
    public static long Pass => Clock.FrameCount * 2 + (_atEndOfFrame ? 1 : 0);

    private static bool _atEndOfFrame;

    public static void Add(Routine routine) => Running.Add(routine);

    public static void Run(bool endOfFrame)
    {
        _atEndOfFrame = endOfFrame;
        for (var i = 0; i < Running.Count; i++)
            Running[i].Resume(endOfFrame);
        Running.RemoveAll(static routine => routine.IsDone);
        _atEndOfFrame = false;
    }
}
