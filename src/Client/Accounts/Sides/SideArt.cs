/*
 * Paints the flag frames that UISelectPlayerSide plays in a loop. Register names each frame by
 * side and number, and Paint draws cloth, emblem and pole, with the phase deciding how the cloth
 * is bent.
 */
using SkiaSharp;

namespace tovo.Accounts;

/// <summary>Each side's waving flag, in frames from "north001" and "south001".</summary>
internal sealed class SideArt : ISpriteSource
{
    public const int Frames = 6;

    public void Register()
    {
        for (var frame = 1; frame <= Frames; frame++)
        {
            // Six frames are 60 degrees apart. Frame 6 stands at a full turn, equal to phase zero,
            // so frame 1 follows it without a jump.
            var phase = frame * MathF.Tau / Frames;
            Sprites.Paint($"north{frame:000}", 128, canvas => Paint(canvas, phase, 0xFF2F5E9E, "icon_snowflake"));
            Sprites.Paint($"south{frame:000}", 128, canvas => Paint(canvas, phase, 0xFFB8382E, "icon_sun"));
        }
    }

    private static void Paint(SKCanvas canvas, float phase, SKColor cloth, string emblem)
    {
        var across = Enumerable.Range(0, 26).Select(step => step * 4f).ToList();
        using var builder = new SKPathBuilder();
        // The top edge runs left to right and the bottom edge is reversed, so the outline does not
        // cross itself.
        builder.AddPoly([.. across.Select(x => At(x, 16)), .. across.Select(x => At(x, 82)).Reverse()]);
        using var shape = builder.Detach();
        using var fill = new SKPaint { IsAntialias = true, Color = cloth };
        using var line = new SKPaint
        {
            IsAntialias = true,
            Color = 0xFF3A2A1A,
            IsStroke = true,
            StrokeWidth = 3,
        };
        canvas.DrawPath(shape, fill);
        canvas.DrawPath(shape, line);
        Sprites.Get(emblem)?.Paint(canvas, SKRect.Create(At(48, 23) - new SKSize(26, 0), new SKSize(52, 52)));
        // Drawn last, to cover the cloth's left edge at x 20.
        var pole = new SKRect(12, 6, 21, 125);
        fill.Color = 0xFFE8B23A;
        canvas.DrawRoundRect(pole, 4, 4, fill);
        canvas.DrawRoundRect(pole, 4, 4, line);

        // The swing grows with the distance from the pole: none at x 0, up to 6.25 at x 100.
        SKPoint At(float x, float y) => new(20 + x, y + MathF.Sin(x / 15 - phase) * x / 16);
    }
}
