namespace Zund.Engine;

/// <summary>A level strip along a path in its node's space. The sprite repeats along it; without one it is plain.</summary>
public sealed class Ribbon : WorldGraphic
{
    public List<Vector3> Points { get; } = [];
    public float Width { get; set; } = 0.1f;
    public Sprite? Sprite { get; set; }

    /// <summary>The length that one copy of the sprite covers.</summary>
    public float TileLength { get; set; } = 1;

    /// <summary>Slides the pattern towards the end, in copies.</summary>
    public float Scroll { get; set; }

    internal override void Draw(WorldPainter painter)
    {
        var u = -Scroll;
        for (var i = 1; i < Points.Count; i++)
        {
            var start = Node.LocalToWorld(Points[i - 1]);
            var along = Node.LocalToWorld(Points[i]) - start;
            var side = Vector3.Cross(along, Vector3.UnitY);
            if (side == Vector3.Zero)
                continue;
            side = Vector3.Normalize(side) * Width;
            var copies = along.Length() / TileLength;
            painter.Draw(new Patch(start - side / 2, along, side), Sprite, new Rect(u, 0, copies, 1), Color);
            u += copies;
        }
    }
}
