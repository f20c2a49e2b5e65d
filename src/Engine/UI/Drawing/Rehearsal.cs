using SkiaSharp;

namespace Zund.Engine;

/// <summary>
/// The driver compiles a shader for each way of painting when it first meets it, and a screen can bring ten. So the
/// first pictures, which show only the splash, each try one of the usual ways under their background.
/// </summary>
internal static class Rehearsal
{
    private static readonly SKRect Box = SKRect.Create(100, 100, 200, 100);
    private static readonly Sprite Sample = new(
        nameof(Rehearsal),
        new Vector2(32),
        canvas => canvas.Clear(Color.Grey.WithAlpha(0.5f))
    );
    private static readonly Image[] Rings = [RingFilled(0.3f), RingFilled(0.7f)];

    private static readonly Action<SKCanvas> Cut = canvas => RoundClip.Begin(canvas, Box, 20);
    private static readonly Action<SKCanvas> Turn = canvas => canvas.RotateDegrees(1);
    private static readonly Action<SKCanvas> Tilt = canvas => canvas.Concat(SKMatrix.Identity with { Persp1 = 0.001f });
    private static readonly Action<SKCanvas> Stretch = canvas => canvas.Scale(1, 1.01f);
    private static readonly Action<SKCanvas> UsePixels = canvas => canvas.ResetMatrix();

    private static readonly Action<SKCanvas> FillBox = canvas => Fill(canvas, 0);
    private static readonly Action<SKCanvas> FillRoundBox = canvas => Fill(canvas, 10);
    private static readonly Action<SKCanvas>[] DrawPictures =
    [
        canvas => Sample.Draw(canvas, Box),
        canvas => Sample.Draw(canvas, Box, Color.White.WithAlpha(0.5f)),
        canvas => Sample.Draw(canvas, Box, Color.Red),
        canvas => Sample.Draw(canvas, Box, Color.Red.WithAlpha(0.5f)),
        canvas => Sample.Draw(canvas, Box, grey: true),
        canvas => Sample.Draw(canvas, Box, Color.White.WithAlpha(0.5f), grey: true),
    ];

    private static readonly Queue<Action<SKCanvas>> Ways = new([
        .. DrawPictures,
        FillBox,
        FillRoundBox,
        .. After(Cut, [.. DrawPictures, FillBox, FillRoundBox]),
        // A portrait that beckons, with a bar at its foot.
        .. After(Turn + Cut, DrawPictures[..2]),
        Cut + Turn + FillBox,
        // The ring in the corner of the HUD.
        canvas => DrawRings(canvas, ControlState.Normal),
        canvas => DrawRings(canvas, ControlState.Hovered),
        canvas => DrawRings(canvas, ControlState.Pressed),
        // The ground, and what lies on it.
        .. After(Tilt, [.. DrawPictures[..3], FillGround, FillFog]),
        // The map from high above.
        FillFog,
        // A page's shapes are often stretched by a hair, and what dims the window ends at whole pixels.
        Stretch + FillRoundBox,
        UsePixels + FillBox,
    ]);

    /// <summary>False once all have been tried.</summary>
    public static bool TryNext(SKCanvas canvas, Vector2 scale)
    {
        if (!Ways.TryDequeue(out var way))
            return false;
        var state = canvas.Save();
        canvas.Scale(scale.X, scale.Y);
        way(canvas);
        canvas.RestoreToCount(state);
        return true;
    }

    private static IEnumerable<Action<SKCanvas>> After(Action<SKCanvas> first, Action<SKCanvas>[] ways) =>
        ways.Select(way => first + way);

    private static void Fill(SKCanvas canvas, float radius)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Color.Black.WithAlpha(0.5f) };
        canvas.DrawRoundRect(Box, radius, radius, paint);
    }

    private static void FillGround(SKCanvas canvas) => FillOutline(canvas, Sample.NearestRaster(1)!.Pattern);

    private static void FillFog(SKCanvas canvas)
    {
        var holes = new FogHoles();
        holes.Clear();
        using var fog = holes.CutFrom(Sample.NearestRaster(1)!.Pattern, canvas.TotalMatrix.Invert());
        FillOutline(canvas, fog);
    }

    private static void FillOutline(SKCanvas canvas, SKShader shader)
    {
        using var paint = new SKPaint { Shader = shader };
        using var outline = new SKPathBuilder();
        outline.AddPoly([new SKPoint(100, 100), new SKPoint(300, 120), new SKPoint(280, 200)]);
        using var path = outline.Detach();
        canvas.DrawPath(path, paint);
    }

    private static Image RingFilled(float share) =>
        Ui.Image().Filled(share, FillDirection.Clockwise).Do(it => it.Sprite = Sample);

    private static void DrawRings(SKCanvas canvas, ControlState look)
    {
        foreach (var ring in Rings)
            ring.Draw(canvas, Box, new Brush(1, false, false) { Look = look });
    }
}
