using System.Runtime.InteropServices;

namespace Zund.Desktop;

/// <summary>The little that the window library does not tell.</summary>
internal static unsafe partial class X11
{
    private const string Xlib = "libX11.so.6";
    private const string Gl = "libGL.so.1";
    private const int ButtonPress = 4;
    private const int ButtonRelease = 5;
    private const int LeftButton = 1;
    private const int WheelUp = 4;
    private const int WheelDown = 5;

    private static readonly List<ButtonEvent> Peeked = [];

    /// <summary>Stays connected: a server that its last client leaves may reset, just as the window opens.</summary>
    public static bool HasDisplay() => XOpenDisplay(0) != 0;

    /// <summary>
    /// The mouse-button events that are waiting; they stay in the queue. The window library reports only the state
    /// after them, which loses a touchpad's tap, or a notch of the wheel, that falls within one frame.
    /// </summary>
    public static List<ButtonEvent> PeekButtons()
    {
        Peeked.Clear();
        var unused = stackalloc nint[24];
        var display = glXGetCurrentDisplay();
        if (display != 0)
            XCheckIfEvent(display, unused, &Note, 0);
        return Peeked;
    }

    [UnmanagedCallersOnly]
    private static int Note(nint display, ButtonEvent* waiting, nint argument)
    {
        if (waiting->Type is ButtonPress or ButtonRelease)
            Peeked.Add(*waiting);
        return 0;
    }

    [LibraryImport(Gl)]
    public static partial void glFlush();

    [LibraryImport(Xlib)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(Xlib)]
    private static partial int XCheckIfEvent(
        nint display,
        nint* found,
        delegate* unmanaged<nint, ButtonEvent*, nint, int> predicate,
        nint argument
    );

    [LibraryImport(Gl)]
    private static partial nint glXGetCurrentDisplay();

    /// <summary>The fields that matter, where a 64-bit system has them.</summary>
    [StructLayout(LayoutKind.Explicit)]
    public readonly struct ButtonEvent
    {
        [FieldOffset(0)]
        public readonly int Type;

        [FieldOffset(64)]
        public readonly int X;

        [FieldOffset(68)]
        public readonly int Y;

        [FieldOffset(84)]
        public readonly int Button;

        public bool IsPress => Type == ButtonPress;
        public bool IsLeft => Button == LeftButton;
        public int Notches =>
            !IsPress
                ? 0
                : Button switch
                {
                    WheelUp => 1,
                    WheelDown => -1,
                    _ => 0,
                };
    }
}
