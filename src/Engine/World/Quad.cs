namespace Zund.Engine;

/// <summary>A flat picture in its node's x-y plane, seen from both sides. Without a picture it draws nothing.</summary>
public class Quad : WorldGraphic
{
    public static readonly Rect WholePicture = new(0, 0, 1, 1);

    private (Sprite Sprite, Rect Uv)? _lastDrawn;

    public Sprite? Sprite { get; set; }

    /// <summary>Fills the quad with <see cref="WorldGraphic.Color"/> when it has no picture.</summary>
    public bool IsSolid { get; set; }

    /// <summary>Shows its last picture until a new one is painted, as a figure does that turns.</summary>
    public bool Lingers { get; set; }

    /// <summary>What shows until the picture has been painted, which no frame then waits for.</summary>
    public Sprite? StandIn { get; set; }

    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>The point of the quad that lies on the node: (0, 0) is bottom left, (1, 1) top right.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>The part of the picture shown, v up. Beyond 0 to 1 the picture repeats.</summary>
    public Rect Uv { get; set; } = WholePicture;

    private protected Patch Patch
    {
        get
        {
            var world = Node.WorldMatrix;
            var (across, up) = (world.X.AsVector3() * Size.X, world.Y.AsVector3() * Size.Y);
            return new Patch(world.Translation - across * Pivot.X - up * Pivot.Y, across, up);
        }
    }

    /// <summary>Shows one frame of a sheet whose rows count from the top.</summary>
    public void ShowFrame(int frame, int columns, int rows) =>
        Uv = new Rect(frame % columns / (float)columns, 1 - (frame / columns + 1f) / rows, 1f / columns, 1f / rows);

    public override bool Covers(Ray ray)
    {
        if (Sprite == null || !IsActiveAndEnabled || PlaceOn(ray) is not { } place)
            return false;
        var (sprite, uv) = PictureOf(Sprite);
        return sprite.IsSolidAt(uv.Min + place * uv.Size);
    }

    internal override void Draw(WorldPainter painter)
    {
        var patch = Patch;
        if (Sprite != null)
            Draw(painter, patch, PictureOf(Sprite));
        else if (IsSolid)
            painter.Draw(patch, sprite: null, Uv, Color);
    }

    /// <summary>Where the ray meets the quad, from 0 to 1.</summary>
    private protected Vector2? PlaceOn(Ray ray)
    {
        var (corner, across, up) = Patch;
        var normal = Vector3.Cross(across, up);
        var distance = Vector3.Dot(corner - ray.Origin, normal) / Vector3.Dot(ray.Direction, normal);
        var way = ray.At(distance) - corner;
        var place = new Vector2(
            Vector3.Dot(Vector3.Cross(way, up), normal),
            Vector3.Dot(Vector3.Cross(across, way), normal)
        );
        place /= normal.LengthSquared();
        return WholePicture.Contains(place) ? place : null;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _lastDrawn = null;
    }

    private (Sprite Sprite, Rect Uv) PictureOf(Sprite sprite) => sprite.Pieces?.Find(Uv) ?? (sprite, Uv);

    private void Draw(WorldPainter painter, in Patch patch, (Sprite Sprite, Rect Uv) picture)
    {
        var canWait = StandIn != null;
        if (painter.Draw(patch, picture.Sprite, picture.Uv, Color, canWait || (Lingers && _lastDrawn != null)))
            _lastDrawn = picture;
        else if (!Lingers || _lastDrawn is not var (last, uv) || !painter.Draw(patch, last, uv, Color, canWait))
            painter.Draw(patch, StandIn!, WholePicture, Color);
    }
}
