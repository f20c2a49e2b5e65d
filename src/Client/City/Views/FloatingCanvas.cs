namespace tovo.City;

/// <summary>
/// Widgets that stand in the city and face the camera. A unit is a screen unit at the usual zoom, whatever the
/// footprint of the view above it; they grow and shrink with the zoom only a little, so that they stay readable.
/// </summary>
public sealed class FloatingCanvas : Component
{
    /// <summary>Around the open ring, for what floats above and beside the point it stands on.</summary>
    private static readonly Insets RingClearance = new(-20, -20, -20, -70);

    /// <summary>Hides while it would lie under the ring of actions.</summary>
    public bool GivesWayToRing { get; set; }

    /// <summary>0 would keep the size on the screen, 1 the size in the world.</summary>
    public float ZoomShare { get; set; } = 0.4f;

    /// <summary>Set its local position to place it: (0.5, 0, 0.5) is the middle of the footprint.</summary>
    /// <param name="order">Above <see cref="SortingOrder.World"/>.</param>
    public static Node Create(string name, int order, params Node?[] children)
    {
        var canvas = Ui.WorldCanvas(CameraManager.instance.MainCamera, 1, children).Named(name);
        canvas.Order = SortingOrder.World + order;
        canvas.Node.LocalEulerAngles = CameraManager.Angles;
        return canvas.Node.Add<FloatingCanvas>().Node;
    }

    protected override void OnEnabled() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        var size = CameraManager.instance.Size;
        var unit = 2 * size / Screen.PageHeight * MathF.Pow(CameraManager.UsualZoom / size, ZoomShare);
        Node.LocalScale = new Vector3(unit / Node.Parent!.WorldScale.X);
        Node.GetOrAdd<Panel>().Alpha = GivesWayToRing && IsUnderRing() ? 0 : 1;
    }

    private bool IsUnderRing() =>
        BaseItemSelectionUIScript.Covered is { IsEmpty: false } ring
        && RingClearance
            .Shrink(ring)
            .Contains(CameraManager.instance.MainCamera.WorldToScreen(Node.Position).AsVector2());
}
