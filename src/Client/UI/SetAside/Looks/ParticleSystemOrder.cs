namespace tovo.UI;

/// <summary>Sets the drawing order of its node's world picture or particles.</summary>
public sealed class ParticleSystemOrder : Component
{
    public int renderQueue { get; set; } = 3000;

    protected override void OnStarted() => Get<WorldGraphic>()?.Order = renderQueue;
}
