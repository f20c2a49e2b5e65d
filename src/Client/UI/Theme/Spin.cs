/*
 * Works the angle out from the clock instead of adding to it, so nodes of equal speed stay in
 * step: 90 degrees a second at time 5 gives 450 % 360 = 90.
 */
namespace tovo.UI;

/// <summary>Turns its node steadily, anticlockwise.</summary>
public class Spin : Component
{
    public float DegreesPerSecond { get; set; }

    protected override void OnUpdate() =>
        Node.LocalEulerAngles = new Vector3(0, 0, (float)(Clock.Time * DegreesPerSecond % 360));
}
