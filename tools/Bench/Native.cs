using System.Runtime.InteropServices;

namespace Zund.Bench;

internal static unsafe partial class Native
{
    private const string Gl = "libGL.so.1";
    private const int ThreadCpuClock = 3;

    public static double ThreadCpuMs
    {
        get
        {
            var time = stackalloc long[2];
            clock_gettime(ThreadCpuClock, time);
            return time[0] * 1e3 + time[1] / 1e6;
        }
    }

    [LibraryImport(Gl)]
    public static partial void glFinish();

    [LibraryImport(Gl)]
    public static partial void glBindSampler(uint unit, uint sampler);

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, long* time);
}
