/*
 * Gives a flat ground picture a new random scale from 1 to 1.5 at each placing, and sets it 0.1
 * lower.
 */
namespace tovo.Map;

public sealed class MudPatch(string picture) : GroundPatch(picture, width: 2.6f)
{
    /// <summary>The third is a pond.</summary>
    public bool IsWater { get; } = picture.EndsWith('3');

    public override void Set(Node parent, Vector3 localPosition)
    {
        Node.LocalScale = new Vector3(Rng.Range(1, 1.5f));
        base.Set(parent, localPosition - Vector3.UnitY * 0.1f);
    }
}
