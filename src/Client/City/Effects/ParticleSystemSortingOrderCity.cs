namespace tovo.City;

/// <summary>Draws its node's particles over all of the city.</summary>
public sealed class ParticleSystemSortingOrderCity : Component
{
    protected override void OnCreated() => Node.Require<Particles>().SortingLayer = 3100;
}
