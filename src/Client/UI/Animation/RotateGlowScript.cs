namespace tovo.UI;

public sealed class RotateGlowScript : Component
{
    private const float DegreesPerSecond = -10;

    protected override void OnUpdate() =>
        Node.LocalRotation *= Rotations.Euler(0, 0, DegreesPerSecond * Clock.DeltaTime);
}
