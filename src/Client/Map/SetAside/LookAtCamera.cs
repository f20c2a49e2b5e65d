namespace tovo.Map;

/// <summary>Turns a picture towards a point high above the map camera, round the axes that are not locked.</summary>
public class LookAtCamera : Component
{
    public Node? cameraTransform { get; set; }
    public bool lockRotationOnX { get; init; } = true;
    public bool lockRotationOnY { get; init; }
    public bool lockRotationOnZ { get; init; }

    public void Set(Node cameraTransformRef) => cameraTransform = cameraTransformRef;

    public virtual void UpdateRotation()
    {
        if (cameraTransform == null)
            return;
        Node.LookAt(cameraTransform.Position - MapController.LookAtCameraOffset);
        var free = new Vector3(lockRotationOnX ? 0 : 1, lockRotationOnY ? 0 : 1, lockRotationOnZ ? 0 : 1);
        Node.LocalEulerAngles *= free;
    }
}
