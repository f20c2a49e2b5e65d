using Raylib_cs;
using SkiaSharp;

namespace Zund.Desktop;

/// <summary>The native window and the frame loop. Skia draws straight into the window's framebuffer.</summary>
public sealed class GameWindow : IDisposable
{
    public const double FrameSeconds = 1.0 / 30;

    private const double PausedSeconds = 0.2;
    private const double UnattendedSeconds = 15;

    /// <summary>People minimise a window for a moment all day. Only a longer absence cuts the link, as on a phone.</summary>
    private const double LongestAbsence = 300;

    private const int ScratchKeepMs = 1000;
    private const float ShareOfMonitor = 0.9f;
    private const float NarrowestOpening = 9 / 16f;
    private const float WidestOpening = 21 / 9f;
    private const uint Rgba8 = 0x8058;
    private const int IconSize = 128;
    private const int StencilBits = 8;
    private const long TextureBudget = 256 << 20;

    /// <summary>How much art is kept ready: enough for so many pages, and for so many views of the city and the map.</summary>
    private const int PagesOfRasters = 20;
    private const int ViewsOfRasters = 4;

    private readonly GRContext _graphics;
    private readonly WindowInput _input = new();
    private readonly GarbageLimit _garbage = new();
    private GRBackendRenderTarget? _target;
    private SKSurface? _surface;
    private double _lastSeen;

    static GameWindow() => Raylib.SetTraceLogLevel(TraceLogLevel.Error);

    public GameWindow()
    {
        Open();
        _graphics = GRContext.CreateGl() ?? throw new LaunchException("OpenGL 3.3 is needed, but it is not available.");
        _graphics.SetResourceCacheLimit(TextureBudget);
        (SpriteSheets.Graphics, Renderer.Submit) = (_graphics, Submit);
        Clipboard.Connect(() => Raylib.GetClipboardText_() ?? "", Raylib.SetClipboardText);
    }

    /// <summary>In pixels.</summary>
    public static SKSizeI Size => new(Math.Max(1, Raylib.GetScreenWidth()), Math.Max(1, Raylib.GetScreenHeight()));

    /// <summary>A game that nobody touches runs on at full rate, but is drawn less often.</summary>
    private int FramesPerPicture =>
        Raylib.GetTime() - _input.LastUsed < UnattendedSeconds || Raylib.IsWindowResized() ? 1
        : Raylib.IsWindowFocused() ? 2
        : Renderer.MostFramesApart;

    /// <summary>The window library crashes when there is no display, so that is found out beforehand.</summary>
    public static void RequireDisplay()
    {
        if (OperatingSystem.IsLinux() && !X11.HasDisplay())
            throw new LaunchException("there is no display to open a window on (check DISPLAY).");
    }

    /// <summary>The monitor keeps its mode, so that nothing else on it is moved.</summary>
    public static void ToggleFullScreen() => Raylib.ToggleBorderlessWindowed();

    public void Run()
    {
        ShowIcon();
        while (!Raylib.WindowShouldClose() && !Stage.QuitRequested)
        {
            var due = Raylib.GetTime() + FrameSeconds;
            Update();
            if (!Raylib.IsWindowMinimized() && Clock.FrameCount % FramesPerPicture == 0)
                Draw();
            Sleep(Stage.IsPaused ? PausedSeconds : due - Raylib.GetTime());
        }
    }

    /// <summary>All of a frame but its drawing.</summary>
    public void Update()
    {
        _input.Poll();
        Audio.Muted = Raylib.IsWindowMinimized();
        if (!Audio.Muted)
            _lastSeen = Raylib.GetTime();
        Stage.SetPaused(Raylib.GetTime() - _lastSeen > LongestAbsence);
        Stage.Frame();
        _garbage.Check();
    }

    public void Draw()
    {
        Paint();
        Raylib.SwapScreenBuffer();
        _graphics.PurgeUnusedResources(ScratchKeepMs);
    }

    /// <summary>Draws the frame, and reads it back instead of showing it.</summary>
    public SKBitmap Capture()
    {
        Paint();
        var bitmap = new SKBitmap(Size.Width, Size.Height);
        Surface().ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, 0, 0);
        return bitmap;
    }

    public void Dispose()
    {
        (SpriteSheets.Graphics, Renderer.Submit) = (null, null);
        Renderer.Release();
        DropSurface();
        _graphics.Dispose();
        Raylib.CloseWindow();
    }

    // The window library's own wait spins for its last twentieth.
#pragma warning disable RS0030
    private static void Sleep(double seconds) => Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, seconds)));
#pragma warning restore RS0030

    private static void ShowIcon()
    {
        using var surface = SKSurface.Create(new SKImageInfo(IconSize, IconSize));
        Sprites.Get("app_icon")?.Paint(surface.Canvas, SKRect.Create(IconSize, IconSize));
        using var picture = surface.Snapshot();
        using var png = picture.Encode();
        var icon = Raylib.LoadImageFromMemory(".png", png.ToArray());
        Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
    }

    private static void Open()
    {
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.HiddenWindow | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(Screen.PageWidth / 4, Screen.PageHeight / 4, "Zund");
        if (!Raylib.IsWindowReady())
            throw new LaunchException("the window could not be opened.");
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(Screen.PageWidth / 6, Screen.PageHeight / 6);

        var monitor = Raylib.GetCurrentMonitor();
        var desk = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var size = ShareOfMonitor * OpeningSize(desk);
        if (size.X > 0)
        {
            var corner = Raylib.GetMonitorPosition(monitor) + (desk - size) / 2;
            Raylib.SetWindowSize((int)size.X, (int)size.Y);
            Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        }
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
    }

    /// <summary>The monitor's own shape, but for the very long ones.</summary>
    private static Vector2 OpeningSize(Vector2 desk) =>
        Vector2.Min(desk, new Vector2(desk.Y * WidestOpening, desk.X / NarrowestOpening));

    private void Paint()
    {
        var canvas = Surface().Canvas;
        _graphics.ResetContext();
        canvas.ResetMatrix();
        Renderer.Draw(canvas, Size.Width, Size.Height);
        _graphics.Flush();
    }

    private void Submit()
    {
        _graphics.Flush();
        if (OperatingSystem.IsLinux())
            X11.glFlush();
    }

    private SKSurface Surface()
    {
        var size = Size;
        if (_surface != null && _target!.Width == size.Width && _target.Height == size.Height)
            return _surface;
        DropSurface();
        var page = Screen.PageSize * size.Height / Screen.Height;
        RasterBudget.Limit = 4 * ((long)(PagesOfRasters * page.X * page.Y) + ViewsOfRasters * size.Width * size.Height);
        _target = new GRBackendRenderTarget(size.Width, size.Height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        return _surface = SKSurface.Create(_graphics, _target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    private void DropSurface()
    {
        _surface?.Dispose();
        _target?.Dispose();
    }
}
