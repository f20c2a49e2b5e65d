namespace tovo.City;

/// <summary>The rectangle, in this node's x-y plane, that the city camera may not look beyond.</summary>
public sealed class CameraBoundScript : Component
{
    public static CameraBoundScript instance { get; private set; } = null!;

    /// <summary>Only the size counts: the rectangle is centred on the node.</summary>
    public Rect Bound { get; set; }

    public Vector3 CameraClampTopLeftPosition => Node.LocalToWorld(new Vector3(-Bound.Width, Bound.Height, 0) / 2);
    public Vector3 CameraClampBottomRightPosition => Node.LocalToWorld(new Vector3(Bound.Width, -Bound.Height, 0) / 2);

    public void UpdateBound(float width, float height) => Bound = Bound with { Width = width, Height = height };

    protected override void OnAttached() => instance = this;
}
