/*
 * Paints the townsfolk's animation sheets and thumbnails. Register creates a sheet for each
 * outfit, action and facing, named by NameOf, and Draw fills its grid with one Figure per frame.
 * Framing gives the size and offset that show a frame with the feet in the right place, so it
 * depends on the same FrameUnits and Footroom as Draw.
 */
using SkiaSharp;

namespace tovo.City.Art;

/// <summary>A looping sheet for each action of each townsman, in the five facings from bottom through right to top.</summary>
internal sealed class FigureSheets : ISpriteSource
{
    public const int Columns = 4;
    public const int Rows = 2;
    public const int Frames = Columns * Rows;

    private const float FrameUnits = 2.2f;

    /// <summary>Figures are enlarged along with the buildings.</summary>
    private const float Scale = 1.25f;
    private const float FramePixels = 64;

    /// <summary>From the bottom of a frame to the feet.</summary>
    private const float Footroom = 0.35f;

    /// <summary>Stands a figure in the middle of its cell.</summary>
    public static Framing Framing =>
        new(new Vector2(0, 0.5f + (FrameUnits / 2 - Footroom) * Scale), FrameUnits * Scale);

    /// <summary>
    /// The whole name is lower-cased, so look sheets up through this method and not by a hand-made
    /// string.
    /// </summary>
    public static string NameOf(Outfit outfit, Common.State action, Common.Direction facing) =>
        $"{outfit.Name}_{action}_{facing}".ToLowerInvariant();

    public void Register()
    {
        // The filter and the turn in Draw both rely on the numeric order of Direction: values run
        // from 0 up to TOP, and each step is pi / 4.
        foreach (var outfit in Outfit.All)
        foreach (var action in outfit.Actions)
        foreach (var facing in Enum.GetValues<Common.Direction>().Where(facing => facing <= Common.Direction.TOP))
            Sprites.Paint(
                NameOf(outfit, action, facing),
                new Vector2(Columns, Rows) * FramePixels,
                canvas => Draw(canvas, outfit, action, facing)
            );
        foreach (var outfit in Outfit.All.Where(outfit => outfit.BuildTime > 0))
            Sprites.Paint($"{outfit.Name}Thumb", FramePixels, canvas => DrawThumb(canvas, outfit));
    }

    private static void DrawThumb(SKCanvas canvas, Outfit outfit)
    {
        const float Units = 1.7f;
        canvas.Scale(FramePixels / Units, -FramePixels / Units);
        // After the flip, this centres the figure and leaves 0.15 units under the feet.
        canvas.Translate(Units / 2, 0.15f - Units);
        new Figure(new Pen(canvas, Matrix3x2.Identity), outfit, MathF.PI / 4).Draw(Common.State.IDLE, 0);
    }

    private static void Draw(SKCanvas canvas, Outfit outfit, Common.State action, Common.Direction facing)
    {
        for (var frame = 0; frame < Frames; frame++)
        {
            canvas.Save();
            canvas.Scale(FramePixels / FrameUnits, -FramePixels / FrameUnits);
            // Frames fill the grid row by row. Frame 5 is in column 1 of row 1, so its feet are at
            // x 3.3 and y -4.05. Its phase is 5 / 8, and as no frame reaches 1, the last leads
            // into the first without a repeat.
            canvas.Translate((frame % Columns + 0.5f) * FrameUnits, Footroom - (frame / Columns + 1) * FrameUnits);
            new Figure(new Pen(canvas, Matrix3x2.Identity), outfit, (int)facing * MathF.PI / 4).Draw(
                action,
                frame / (float)Frames
            );
            canvas.Restore();
        }
    }
}
