/*
 * Gives the benchmark CPU times from libc and the two OpenGL calls that it makes directly.
 */
using System.Runtime.InteropServices;

namespace Zund.Bench;

internal static unsafe partial class Native
{
    private const string Gl = "libGL.so.1";

    public static double ProcessCpuMs => Milliseconds(clock: 2);
    public static double ThreadCpuMs => Milliseconds(clock: 3);

    [LibraryImport(Gl)]
    public static partial void glFinish();

    [LibraryImport(Gl)]
    public static partial void glBindSampler(uint unit, uint sampler);

    private static double Milliseconds(int clock)
    {
        // Receives seconds and then nanoseconds: 2 and 500000 give 2000.5 ms.
        var time = stackalloc long[2];
        clock_gettime(clock, time);
        return time[0] * 1e3 + time[1] / 1e6;
    }

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, long* time);
}
