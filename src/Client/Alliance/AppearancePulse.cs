namespace tovo.Alliances;

/// <summary>Makes a tile bounce each time it comes into sight.</summary>
public class AppearancePulse : Component
{
    private Tween? _sequence;

    protected override void OnEnabled()
    {
        _sequence?.Kill();
        Node.LocalScale = Vector3.One;
        _sequence = Tween
            .Sequence()
            .AppendInterval(1)
            .Join(Node.PunchScale(new Vector3(0.2f), 0.5f, vibrato: 2, elasticity: 0.5f));
    }
}
