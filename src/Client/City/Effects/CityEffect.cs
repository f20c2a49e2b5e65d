/*
 * Describes short particle bursts as immutable templates and turns them into nodes.
 * ParticlesScript picks a template, scales it with Times to the item's footprint and passes it to
 * the city to show. Scaling touches the lengths but not the count or lifetime: Smoke for a side of
 * 3 has radius 1.2, size 2.1 and rise 2.7, still with 8 particles over 1.6.
 */
namespace tovo.City;

/// <summary>The template of a burst of particles, which removes itself when it has played.</summary>
public sealed record CityEffect(string Sprite, int Count, float Radius, float Size, float Rise, float Lifetime)
{
    public static readonly CityEffect Dust = new(
        "fx_dust",
        Count: 8,
        Radius: 0.5f,
        Size: 0.9f,
        Rise: 0.8f,
        Lifetime: 0.6f
    );
    public static readonly CityEffect Smoke = new(
        "fx_smoke",
        Count: 8,
        Radius: 0.4f,
        Size: 0.7f,
        Rise: 0.9f,
        Lifetime: 1.6f
    );
    public static readonly CityEffect Cloud = new(
        "fx_dust",
        Count: 36,
        Radius: 0.55f,
        Size: 0.8f,
        Rise: 0.5f,
        Lifetime: 1.2f
    );

    /// <summary>The effect for a footprint of that side.</summary>
    public CityEffect Times(float side) => this with { Radius = Radius * side, Size = Size * side, Rise = Rise * side };

    /// <summary>
    /// A particle starts at 60% of Size and grows to all of it.
    /// </summary>
    public Node Create()
    {
        var node = new Node(Sprite);
        var particles = new Particles
        {
            Sprite = Sprites.Get(Sprite),
            Burst = Count,
            Lifetime = Lifetime,
            Area = new Vector3(Radius * 1.6f, Radius, Radius * 1.6f),
            Velocity = new Vector3(0, Rise, 0),
            Spread = new Vector3(Radius * 0.7f, Rise * 0.7f, Radius * 0.7f),
            StartSize = Size * 0.6f,
            EndSize = Size,
            Spin = 60,
        };
        // The node is destroyed after the same Lifetime that its particles have, so nothing else
        // needs to clean it up.
        node.Add(particles).Invoke(node.Destroy, Lifetime);
        // Must follow the particles, because the component requires them on its node when it is
        // created.
        node.Add<ParticleSystemSortingOrderCity>();
        return node;
    }
}
