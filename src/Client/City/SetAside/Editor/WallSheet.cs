/*
 * Paints the four wall frames into one sprite sheet of two by two. Register hands Draw to the
 * sprite store; Draw moves the canvas to each frame in turn and lets Piece draw it. The frame
 * number is a pair of bits, one for each direction in which the wall goes on.
 */
using SkiaSharp;

namespace tovo.City.Art;

/// <summary>The editor's wall in four frames: a post alone, joined along x, along z, and both ways.</summary>
internal sealed class WallSheet : ISpriteSource
{
    public const string Name = "editor_wall_sheet";
    public const int Columns = 2;

    private const float FrameUnits = 2.6f;
    private const float FramePixels = 96;

    public static Framing Framing => new(new Vector2(0, FrameUnits / 2), FrameUnits);

    /// <summary>
    /// Frame 3 has both bits set, so the shop's picture shows a post with both arms.
    /// </summary>
    public static void Corner(Iso iso) => Piece(iso, frame: 3);

    public void Register() => Sprites.Paint(Name, Columns * FramePixels, Draw);

    private static void Draw(SKCanvas canvas)
    {
        for (var frame = 0; frame < Columns * Columns; frame++)
        {
            canvas.Save();
            // The negative y scale turns the canvas so that up is positive.
            canvas.Scale(FramePixels / FrameUnits, -FramePixels / FrameUnits);
            // Puts the origin at the bottom middle of the frame. Frame 3 is column 1, row 1: (3.9,
            // -5.2) units, which the scale turns into pixel (144, 192).
            canvas.Translate((frame % Columns + 0.5f) * FrameUnits, -(frame / Columns + 1) * FrameUnits);
            Piece(new Iso(canvas, canvas), frame);
            canvas.Restore();
        }
    }

    private static void Piece(Iso iso, int frame)
    {
        // An arm runs from 0.75 to 1.25, which is 0.25 into the next tile, exactly where that
        // tile's post begins. Walls therefore only need arms towards higher x and z.
        if ((frame & 1) != 0)
            iso.Box(0.75f, 0.33f, 0.5f, 0.34f, 0.65f, Material.Stone);
        if ((frame & 2) != 0)
            iso.Box(0.33f, 0.75f, 0.34f, 0.5f, 0.65f, Material.Stone);
        // The post comes last, so that it covers the near ends of the arms.
        iso.Box(0.25f, 0.25f, 0.5f, 0.5f, 0.8f, Material.Stone).Storey(0.12f, Hues.Cream, 0.04f);
    }
}
