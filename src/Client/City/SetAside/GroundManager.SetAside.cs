/*
 * Measures a path as the sum of the straight distances between neighbouring nodes; fewer than two
 * nodes give 0.
 */
namespace tovo.City;

// What nothing calls now.
public sealed partial class GroundManager
{
    public sealed partial record Path
    {
        public float GetDistanceAlongPath() => nodes.Zip(nodes.Skip(1), Vector3.Distance).Sum();
    }
}
