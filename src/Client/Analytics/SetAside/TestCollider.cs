namespace tovo.Metrics;

/// <summary>Logs the clicks that reach its node.</summary>
public sealed class TestCollider : ButtonBehaviour
{
    public override void OnClick() => TestClick();

    public void TestClick() => Log.Information("Hit the collider: {Name:l}", Node.Name);
}
