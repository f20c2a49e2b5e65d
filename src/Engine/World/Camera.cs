using SkiaSharp;

namespace Zund.Engine;

/// <summary>Shows the world along its node's forward axis. Screen points are logical pixels, origin bottom left.</summary>
public sealed class Camera : Component, ICanvasProjection
{
    private static readonly List<Camera> Active = [];
    private static Camera? _resting;

    /// <summary>The camera enabled last.</summary>
    public static Camera? Main => Active.Count > 0 ? Active[^1] : null;

    public bool Orthographic { get; set; }

    /// <summary>Half the height of an orthographic view, in world units. As with the other lens, a taller window sees more.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>Whichever of those two the camera uses.</summary>
    public float ViewSize
    {
        get => Orthographic ? OrthographicSize : FieldOfView;
        set => (OrthographicSize, FieldOfView) = Orthographic ? (value, FieldOfView) : (OrthographicSize, value);
    }
    public float Near { get; set; } = 0.05f;

    /// <summary>Null draws over what an earlier camera left.</summary>
    public Color? Background { get; set; }

    /// <summary>When set, only what lies under this node is drawn.</summary>
    public Node? World { get; set; }

    public float WidgetScale { get; set; } = 1;

    /// <summary>The part of the screen that it draws on, in fractions. The picture is cut off there, not squeezed.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>To (x, y, distance, 1) times w, where w is 1 for an orthographic view and the distance otherwise.</summary>
    internal Matrix4x4 WorldToScreenMatrix
    {
        get
        {
            var view =
                Matrix4x4.CreateTranslation(-Node.Position)
                * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Node.Rotation));
            var (zoom, centre) = (Zoom, Screen.Size / 2);
            var lens = Orthographic
                ? new Matrix4x4(zoom.X, 0, 0, 0, 0, zoom.Y, 0, 0, 0, 0, 1, 0, centre.X, centre.Y, 0, 1)
                : new Matrix4x4(zoom.X, 0, 0, 0, 0, zoom.Y, 0, 0, centre.X, centre.Y, 1, 1, 0, 0, 0, 0);
            return view * lens;
        }
    }

    /// <summary>Pixels to a world unit, for a perspective view at distance 1.</summary>
    private Vector2 Zoom
    {
        get
        {
            var halfHeight = Orthographic ? OrthographicSize : MathF.Tan(float.DegreesToRadians(FieldOfView) / 2);
            return new Vector2(Screen.Mirrored ? -1 : 1, 1) * Screen.PageHeight / 2 / halfHeight;
        }
    }

    /// <summary>The pixel in x and y, and the distance in front of the camera in z.</summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        var point = Vector4.Transform(new Vector4(world, 1), WorldToScreenMatrix);
        return new Vector3(point.X / point.W, point.Y / point.W, point.Z);
    }

    /// <summary>As <see cref="WorldToScreen"/>, with x and y from 0 to 1.</summary>
    public Vector3 WorldToViewport(Vector3 world) => WorldToScreen(world) / new Vector3(Screen.Size, 1);

    public Vector3 ScreenToWorld(Vector2 screen, float distance)
    {
        var sideways = (screen - Screen.Size / 2) / Zoom * (Orthographic ? 1 : distance);
        return Node.Position + Vector3.Transform(new Vector3(sideways, distance), Node.Rotation);
    }

    public Ray ScreenToRay(Vector2 screen)
    {
        var origin = ScreenToWorld(screen, 0);
        return new Ray(origin, Orthographic ? Node.Forward : Vector3.Normalize(ScreenToWorld(screen, 1) - origin));
    }

    /// <summary>Whose picture is in front at the point, of all that are somebody's.</summary>
    public T? FrontAt<T>(Vector2 screen, Func<WorldGraphic, T?> ownerOf)
        where T : class
    {
        var (ray, forward) = (ScreenToRay(screen), Node.Forward);
        (SortKey Key, T? Owner) front = default;
        foreach (var graphic in WorldGraphic.Active)
        {
            if (!graphic.IsSeen || !Sees(graphic.Node) || !graphic.Covers(ray))
                continue;
            var key = new SortKey(graphic, forward);
            if ((front.Owner == null || key.CompareTo(front.Key) > 0) && ownerOf(graphic) is { } owner)
                front = (key, owner);
        }
        return front.Owner;
    }

    public bool TryProject(Vector3 world, out Vector2 screen)
    {
        var point = WorldToScreen(world);
        screen = new Vector2(point.X, point.Y);
        return IsActiveAndEnabled && (Orthographic || point.Z >= Near);
    }

    /// <summary>Draws every enabled camera on a canvas that takes screen pixels, origin top left.</summary>
    internal static void DrawAll(SKCanvas canvas, WorldPainter painter)
    {
        var state = canvas.Save();
        canvas.Translate(0, Screen.Height);
        canvas.Scale(1, -1);
        var isCovered = Active.Count == 0 && _resting is { Node.ActiveInHierarchy: true };
        foreach (var camera in isCovered ? [_resting!] : Active)
        {
            var (corner, size) = (camera.Viewport.Min * Screen.Size, camera.Viewport.Size * Screen.Size);
            var whole = canvas.Save();
            canvas.ClipRect(SKRect.Create(corner.X, corner.Y, size.X, size.Y));
            painter.Paint(camera, canvas);
            canvas.RestoreToCount(whole);
        }
        canvas.RestoreToCount(state);
    }

    internal bool Sees(Node node) => World == null || node.IsWithin(World);

    protected override void OnEnabled() => Active.Add(this);

    protected override void OnDisabled()
    {
        Active.Remove(this);
        _resting = this;
    }
}
