using System.Runtime.InteropServices;

namespace Zund.Desktop;

/// <summary>The little that the window library does not tell.</summary>
internal static unsafe partial class X11
{
    private const string Xlib = "libX11.so.6";
    private const int ButtonPress = 4;
    private const int LeftButton = 1;
    private const int WheelUp = 4;
    private const int WheelDown = 5;

    public static bool HasDisplay()
    {
        var display = XOpenDisplay(0);
        if (display != 0)
            XCloseDisplay(display);
        return display != 0;
    }

    /// <summary>
    /// Looks through the waiting events and leaves them in place. The window library reports only the state after
    /// them, which loses a touchpad's tap, or a notch of the wheel, that falls within one frame.
    /// </summary>
    public static (bool Pressed, int Notches) PeekButtons()
    {
        var tally = new Tally();
        var unused = stackalloc nint[24];
        var display = glXGetCurrentDisplay();
        if (display != 0)
            XCheckIfEvent(display, unused, &Count, &tally);
        return (tally.Presses > 0, tally.Notches);
    }

    [UnmanagedCallersOnly]
    private static int Count(nint display, ButtonEvent* waiting, Tally* tally)
    {
        if (waiting->Type == ButtonPress)
        {
            tally->Presses += waiting->Button == LeftButton ? 1 : 0;
            tally->Notches += waiting->Button switch
            {
                WheelUp => 1,
                WheelDown => -1,
                _ => 0,
            };
        }
        return 0;
    }

    [LibraryImport(Xlib)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(Xlib)]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport(Xlib)]
    private static partial int XCheckIfEvent(
        nint display,
        nint* found,
        delegate* unmanaged<nint, ButtonEvent*, Tally*, int> predicate,
        Tally* argument
    );

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    /// <summary>The two fields that matter, where a 64-bit system has them.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct ButtonEvent
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(84)]
        public int Button;
    }

    private struct Tally
    {
        public int Presses;
        public int Notches;
    }
}
