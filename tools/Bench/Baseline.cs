/*
 * Draws a given list of quads with Raylib alone, giving Benchmark.MeasurePanning a time to compare
 * the game's frames with. It shares the window's OpenGL context with Skia, so the window must be
 * open before construction, and Draw first puts back the state that Raylib relies on. Dispose
 * frees the sheet.
 */
using System.Diagnostics;
using Raylib_cs;
using SkiaSharp;

namespace Zund.Bench;

/// <summary>Raylib alone: a frame's quads in one batch, from one filtered sheet, a texel to a pixel.</summary>
internal sealed class Baseline : IDisposable
{
    private const int SheetSide = 1024;

    private readonly Texture2D _sheet;

    public Baseline()
    {
        // One of the two colours is half transparent, so blending has real work to do.
        var image = Raylib.GenImageChecked(SheetSide, SheetSide, 8, 8, new(200, 160, 60, 255), new(40, 90, 160, 128));
        _sheet = Raylib.LoadTextureFromImage(image);
        Raylib.UnloadImage(image);
        Raylib.SetTextureFilter(_sheet, TextureFilter.Bilinear);
    }

    /// <summary>Clears, draws and swaps; returns the milliseconds taken.</summary>
    public double Draw(List<SKPoint[]> quads)
    {
        TakeOverFromSkia();
        // The clock starts after the state is restored, which is thus not counted.
        var start = Stopwatch.GetTimestamp();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Rlgl.SetTexture(_sheet.Id);
        foreach (var quad in quads)
            Add(quad);
        // Rlgl only collects vertices until its batch is drawn, so this must come before the swap.
        // glFinish then waits for the GPU, whose work would otherwise be missing from the time.
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
        Native.glFinish();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public void Dispose() => Raylib.UnloadTexture(_sheet);

    private static void TakeOverFromSkia()
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        Rlgl.DisableScissorTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        // Rlgl ignores a mode that it believes is already set, and does not see Skia's changes.
        // Going through another mode forces the alpha blending to be set again.
        Rlgl.SetBlendMode(BlendMode.Additive);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.ActiveTextureSlot(0);
        // A bound sampler object would override the sheet's own filter.
        Native.glBindSampler(0, 0);
    }

    private static void Add(SKPoint[] quad)
    {
        // A quad of 256 by 128 pixels gets u = 0.25 and v = 0.125 of the 1024-texel sheet. The
        // corners run (0, 0), (0, v), (u, v), (u, 0).
        var (u, v) = (SKPoint.Distance(quad[0], quad[3]) / SheetSide, SKPoint.Distance(quad[0], quad[1]) / SheetSide);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4ub(255, 255, 255, 255);
        for (var corner = 0; corner < 4; corner++)
        {
            Rlgl.TexCoord2f(corner < 2 ? 0 : u, corner is 1 or 2 ? v : 0);
            Rlgl.Vertex2f(quad[corner].X, quad[corner].Y);
        }
        Rlgl.End();
    }
}
