namespace tovo.Map;

/// <summary>A repeating picture that lies still under the camera, and whose pattern slides along with the map.</summary>
/// <param name="repeat">The side of one copy, in world units.</param>
public abstract class ScrollingLayer(Node mapParent, Quad quad, string picture, float repeat) : Component
{
    private const float Side = 400;

    /// <summary>How far the pattern has moved by itself, in world units.</summary>
    protected virtual Vector2 Drift => default;

    protected override void OnAttached()
    {
        Node.LocalEulerAngles = MapScene.FlatAngles;
        (quad.Sprite, quad.Size) = (Sprites.Get(picture), new Vector2(Side));
        Node.Add(quad);
    }

    // The map is shown at the end of a frame, after the late updates.
    protected override void OnEnabled() => Slide();

    protected override void OnLateUpdate() => Slide();

    private void Slide()
    {
        var centre = -(new Vector2(mapParent.LocalPosition.X, mapParent.LocalPosition.Z) + Drift) / repeat;
        quad.Uv = new Rect(centre.X % 1, centre.Y % 1, Side / repeat, Side / repeat);
    }
}
