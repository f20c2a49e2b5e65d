/*
 * Plays dust, smoke or cloud effects at an item's centre and remembers their nodes, so that
 * disabling the component can destroy those still running. SetData must come before either Show
 * method.
 */
namespace tovo.City;

/// <summary>Plays effects in the middle of an item; they end with its view.</summary>
public sealed class ParticlesScript : Component
{
    private readonly List<Node> spawnedParticles = [];
    private BaseItemScript _baseItem = null!;

    public void SetData(BaseItemScript baseItem) => _baseItem = baseItem;

    public void ShowDestructionParticle() => Show(_baseItem.IsCharacter ? CityEffect.Dust : CityEffect.Smoke);

    public void ShowConstructionCompletedParticle() => Show(CityEffect.Cloud);

    protected override void OnDisabled()
    {
        spawnedParticles.ForEach(effect => effect.Destroy());
        spawnedParticles.Clear();
    }

    private void Show(CityEffect effect)
    {
        // Effects destroy themselves when done, so dead nodes are dropped here to keep the list
        // from growing.
        spawnedParticles.RemoveAll(spawned => spawned.IsDestroyed);
        spawnedParticles.Add(
            CityManager.instance.ShowParticle(effect.Times(_baseItem.GetSize().X), _baseItem.GetCenterPosition())
        );
    }
}
