/// <summary>Keeps its node turned to the main camera.</summary>
public sealed class LookAtCam : Component
{
    /// <summary>Which way is up.</summary>
    public Vector3 v { get; set; } = Vector3.UnitY;

    protected override void OnUpdate()
    {
        if (Camera.Main is { } camera)
            Node.Rotation = Rotations.Look(camera.Node.Position - Node.Position, v);
    }
}
