/*
 * Lays sprites out in a grid on one image, for looking over the art by eye. Groups picks sprites
 * by name, Render draws them with captions, and Save writes what Render returns as a PNG. The
 * image from Render is the caller's to dispose, as Save does.
 */
using SkiaSharp;

namespace Zund.Engine;

/// <summary>Pictures of many sprites at once, each over its name.</summary>
public static class ContactSheet
{
    private const int Width = 1600;
    private const int CaptionHeight = 36;
    private const int Margin = 8;

    private static readonly TextStyle Caption = new()
    {
        Size = 13,
        Color = Color.White,
        Align = TextAlign.Center,
        Markup = false,
    };

    /// <summary>The sprites whose "group/name" contains any of the comma-separated words, by group.</summary>
    public static ILookup<string, Sprite> Groups(string filter = "") =>
        Sprites
            .All()
            .Where(sprite =>
                filter
                    .Split(',')
                    .Any(word => $"{sprite.Group}/{sprite.Name}".Contains(word, StringComparison.OrdinalIgnoreCase))
            )
            .ToLookup(sprite => sprite.Group);

    public static void Save(IEnumerable<Sprite> sprites, string path, int cell = 160)
    {
        using var image = Render([.. sprites], cell);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        // The full path gives even a bare file name a folder to create.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, png.ToArray());
    }

    public static SKImage Render(IReadOnlyList<Sprite> sprites, int cell = 160)
    {
        // At 160 pixels a cell, 25 sprites take 10 columns and 3 rows. No sprites still give one
        // blank cell, and a cell wider than the sheet gets a single column, so the surface is
        // never empty.
        var columns = Math.Clamp(sprites.Count, 1, Math.Max(1, Width / cell));
        var rows = Math.Max(1, (sprites.Count + columns - 1) / columns);
        using var surface = SKSurface.Create(new SKImageInfo(columns * cell, rows * (cell + CaptionHeight)));
        var canvas = surface.Canvas;
        canvas.Clear(Color.Hex(0x26323F));

        // Art has to read on light and dark panels alike, so the cells alternate.
        using var light = new SKPaint { Color = Color.Hex(0xD9C9A3) };
        for (var i = 0; i < sprites.Count; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            var box = SKRect.Create(column * cell, row * (cell + CaptionHeight), cell, cell);
            // Adding row and column makes a chequerboard, so neighbours differ both across and
            // down.
            if ((row + column) % 2 == 0)
                canvas.DrawRect(box, light);
            sprites[i].Draw(canvas, sprites[i].Fit(SKRect.Inflate(box, -Margin, -Margin)));
            // The caption starts at the foot of the cell, in the strip that CaptionHeight adds to
            // each row.
            new TextLayout(sprites[i].Name, Caption, cell, maxLines: 2).Draw(canvas, box.Left, box.Bottom, cell);
        }
        return surface.Snapshot();
    }
}
