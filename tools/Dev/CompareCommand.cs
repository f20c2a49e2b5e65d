using System.CommandLine;
using SkiaSharp;
using Zund.Desktop;
using Zund.Harness;

namespace Zund.Dev;

/// <summary>Tests and the gallery draw on the CPU; this checks that the window's GL draws the same world.</summary>
internal static class CompareCommand
{
    /// <summary>The two round and filter differently, so a channel may be off by this much.</summary>
    private const int Tolerance = 12;
    private const double MostDifferingShare = 0.003;

    public static Command Create()
    {
        var folder = new Argument<string>("folder") { Description = "Where the pictures go: window left, CPU right" };
        var command = new Command("compare", "Draws the world's sample views in the window and on the CPU") { folder };
        command.SetAction(arguments => Run(Directory.CreateDirectory(arguments.GetValue(folder)!).FullName));
        return command;
    }

    private static int Run(string folder)
    {
        GameWindow.RequireDisplay();
        using var window = new GameWindow();
        // The CPU draws the same rasters, so they must stay in memory.
        SpriteSheets.Graphics = null;
        Stage.Reset(TimeProvider.System);
        Sprites.Include(typeof(GameApp).Assembly);
        var failures = 0;
        foreach (var view in WorldGallery.Views())
        {
            window.Update();
            window.Draw();
            var share = Compare(window, Path.Combine(folder, view + ".png"));
            Console.WriteLine($"{view}: {share:P2} of the pixels differ");
            failures += share > MostDifferingShare ? 1 : 0;
        }
        return failures == 0 ? 0 : 1;
    }

    private static double Compare(GameWindow window, string path)
    {
        // The still goes first: it leaves every sprite rasterised for this view.
        using var still = Renderer.Snapshot(GameWindow.Size.Width, GameWindow.Size.Height);
        using var cpu = SKBitmap.FromImage(still);
        using var gl = window.Capture();

        using var both = new SKBitmap(gl.Width * 2, gl.Height);
        using var canvas = new SKCanvas(both);
        canvas.DrawBitmap(gl, 0, 0, SKSamplingOptions.Default);
        canvas.DrawBitmap(cpu, gl.Width, 0, SKSamplingOptions.Default);
        using var file = File.Create(path);
        both.Encode(file, SKEncodedImageFormat.Png, 100);

        return gl.Pixels.Zip(cpu.Pixels, Differ).Average(differs => differs ? 1 : 0);
    }

    private static bool Differ(SKColor a, SKColor b) =>
        Math.Max(Math.Abs(a.Red - b.Red), Math.Max(Math.Abs(a.Green - b.Green), Math.Abs(a.Blue - b.Blue))) > Tolerance;
}
