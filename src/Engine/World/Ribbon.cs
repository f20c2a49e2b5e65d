namespace Zund.Engine;

/// <summary>A level strip along a path in its node's space. The sprite repeats along it; without one it is plain.</summary>
public sealed class Ribbon : WorldGraphic
{
    public List<Vector3> Points { get; } = [];
    public float Width { get; set; } = 0.1f;
    public Sprite? Sprite { get; set; }

    /// <summary>The length that one copy of the sprite covers.</summary>
    public float TileLength { get; set; } = 1;

    /// <summary>Lays a copy that meets a bend straight across it, as an arrow must lie.</summary>
    public bool KeepsCopiesWhole { get; init; }

    /// <summary>Slides the pattern towards the end, in copies.</summary>
    public float Scroll { get; set; }

    internal override void Draw(WorldPainter painter)
    {
        if (Points.Count == 0)
            return;
        var start = Node.LocalToWorld(Points[0]);
        // Lengths count in copies.
        var (drawnTo, drawn, length) = (start, -Scroll, -Scroll);
        for (var i = 1; i < Points.Count; i++)
        {
            var end = Node.LocalToWorld(Points[i]);
            var next = length + Vector3.Distance(start, end) / TileLength;
            var begun = MathF.Floor(drawn) + 1;
            if (drawn < length && begun < next)
                DrawTo(begun);
            DrawTo(KeepsCopiesWhole && i < Points.Count - 1 ? MathF.Floor(next) : next);
            (start, length) = (end, next);

            void DrawTo(float copies)
            {
                if (copies <= drawn)
                    return;
                var to = copies == next ? end : Vector3.Lerp(start, end, (copies - length) / (next - length));
                DrawPiece(painter, drawnTo, to, new Rect(drawn, 0, copies - drawn, 1));
                (drawnTo, drawn) = (to, copies);
            }
        }
    }

    private void DrawPiece(WorldPainter painter, Vector3 from, Vector3 to, Rect uv)
    {
        var side = Vector3.Cross(to - from, Vector3.UnitY);
        if (side == Vector3.Zero)
            return;
        side = Vector3.Normalize(side) * Width;
        painter.Draw(new Patch(from - side / 2, to - from, side), Sprite, uv, Color);
    }
}
