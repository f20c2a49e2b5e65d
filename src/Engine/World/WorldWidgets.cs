namespace Zund.Engine;

/// <summary>
/// Widgets pinned to a point of the world and sorted among its pictures, so that fog can cover them. They face the
/// camera, and have its <see cref="Camera.WidgetScale"/> at any distance.
/// </summary>
public sealed class WorldWidgets(Camera camera) : WorldGraphic
{
    /// <summary>Further beyond the screen than this, in pixels, nothing of them can show.</summary>
    private const float Reach = 400;

    protected override void OnAttached() => Node.Add(new Canvas { Projection = camera, IsPartOfWorld = true });

    public override bool Covers(Ray ray) =>
        camera.TryProject(ray.At(1), out var point) && HitTest.Shows(Node.Widget, point);

    internal override void Draw(WorldPainter painter)
    {
        if (camera.TryProject(Node.Position, out var at) && new Insets(-Reach, -Reach).Shrink(Screen.Rect).Contains(at))
            painter.Draw(Node.Widget);
    }
}
