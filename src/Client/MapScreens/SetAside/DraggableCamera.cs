namespace tovo.MapScreens;

/// <summary>Moves an orthographic camera so that its view follows a drag.</summary>
public sealed class DraggableCamera : Component
{
    /// <summary>The camera's size, by which pixels become world units.</summary>
    public Vector2 scale { get; set; } = Vector2.One;

    protected override void OnUpdate()
    {
        if (Pointer.IsDown && Pointer.HasDragged && !Touches.CountChanged)
            Node.Position -= Vector3.Transform(
                new Vector3(Pointer.Delta * scale * 2 / Screen.PageHeight, 0),
                Node.Rotation
            );
    }
}
