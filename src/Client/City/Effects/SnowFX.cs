/*
 * Builds the snow node once, when the component is attached, and afterwards just switches it on or
 * off by the player's option whenever the component is enabled.
 */
namespace tovo.City;

/// <summary>A light snowfall over the city. The player's option is read each time the city is shown.</summary>
public sealed class SnowFX : Component
{
    private readonly Node snowFx = new("Snow") { LocalPosition = new Vector3(0, 9, 0) };

    protected override void OnAttached()
    {
        // At 1.5 down over a lifetime of 8, a flake falls about 12, more than the 9 at which the
        // node hangs.
        snowFx.Add(
            new Particles
            {
                Sprite = Sprites.Get("fx_snow"),
                Rate = 22,
                Lifetime = 8,
                Prewarm = true,
                Area = new Vector3(70, 0, 70),
                Velocity = new Vector3(0.25f, -1.5f, -0.25f),
                Spread = new Vector3(0.35f, 0.3f, 0.35f),
                StartSize = 0.34f,
                EndSize = 0.28f,
            }
        );
        snowFx.Add<ParticleSystemSortingOrderCity>();
        Node.AddChild(snowFx);
    }

    protected override void OnEnabled() => snowFx.SetActive(GameManager.IsSnowFXOn);
}
