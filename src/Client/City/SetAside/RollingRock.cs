namespace tovo.City;

/// <summary>Turns its node ever faster about z, up to a top speed.</summary>
public sealed class RollingRock : Component
{
    private const float TopSpeed = 7;

    private float _speed;

    /// <summary>Radians a second, gained each second.</summary>
    public float rollTorque { get; set; }

    protected override void OnUpdate()
    {
        _speed = Math.Clamp(_speed + rollTorque * Clock.DeltaTime, -TopSpeed, TopSpeed);
        Node.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, _speed * Clock.DeltaTime);
    }
}
