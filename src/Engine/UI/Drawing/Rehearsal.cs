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

    private static readonly Queue<Action<SKCanvas>> Ways = new(
        from clip in (Action<SKCanvas>[])
            [_ => { }, canvas => Clip(canvas, Box, 20), canvas => Clip(canvas, SKRect.Create(100, 100, 100, 100), 50)]
        from paint in (Action<SKCanvas>[])
            [
                canvas => Sample.Draw(canvas, Box),
                canvas => Sample.Draw(canvas, Box, Color.White.WithAlpha(0.5f)),
                canvas => Sample.Draw(canvas, Box, Color.Red),
                canvas => Sample.Draw(canvas, Box, Color.Red.WithAlpha(0.5f)),
                canvas => Sample.Draw(canvas, Box, grey: true),
                canvas => Sample.Draw(canvas, Box, Color.White.WithAlpha(0.5f), grey: true),
                canvas => Fill(canvas, radius: 0),
                canvas => Fill(canvas, radius: 10),
            ]
        select clip + paint
    );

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

    private static void Clip(SKCanvas canvas, SKRect box, float radius)
    {
        using var shape = new SKRoundRect(box, radius);
        canvas.ClipRoundRect(shape, antialias: true);
    }

    private static void Fill(SKCanvas canvas, float radius)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Color.Black.WithAlpha(0.5f) };
        canvas.DrawRoundRect(Box, radius, radius, paint);
    }
}
