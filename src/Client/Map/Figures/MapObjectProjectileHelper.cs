/*
 * Runs one shooting routine for a figure, started and stopped by its battle events. The routine
 * idles until the figure may strike, then fires the same projectile again and again at random
 * intervals. Disabling the figure stops both the routine and the shot.
 */
namespace tovo.Map;

/// <summary>Has a fighting figure shoot now and then.</summary>
public sealed class MapObjectProjectileHelper : Component
{
    private const float minDuration = 1.2f;
    private const float maxDuration = 3;
    private const float ShortestRange = 1;

    private Projectile? _projectile;

    private MapObject Parent => field ??= Node.Require<MapObject>();

    public void StartProjectile()
    {
        // Ends an earlier loop first, so that two never share the projectile.
        StopAllRoutines();
        if (Parent.CanSpawnProjectile)
            StartRoutine(Shoot());
    }

    public void StopProjectile()
    {
        StopAllRoutines();
        _projectile?.SetActive(false);
    }

    protected override void OnDisabled() => StopProjectile();

    private IEnumerator Shoot()
    {
        yield return Wait.Seconds(Rng.Range(0, maxDuration));
        while (true)
        {
            if (!Parent.MayStrike)
            {
                yield return null;
                continue;
            }
            _projectile ??= Node.AddChild(Node.With<Projectile>());
            var scale = Parent.Node.LocalScale.X;
            // The projectile flies in the figure's space, so map lengths are divided by its scale:
            // 3.4 at scale 1.7 is 2.
            _projectile.Fire(
                Parent.PictureOffset / scale,
                Parent.PictureHeading,
                Math.Max(ShortestRange, Parent.DistanceToFoe) / scale,
                isBoulder: Parent.Kind == MapObjectsData.Type.Siege
            );
            // Even the shortest wait, 1.2 seconds, outlasts a shot's 0.7 of flight and 0.35 of
            // dust.
            yield return Wait.Seconds(Rng.Range(minDuration, maxDuration));
        }
    }
}
