using System.Runtime.InteropServices;

namespace Zund.Engine;

/// <summary>An emitter of camera-facing pictures that drift in the world. Showing its node starts it afresh.</summary>
public sealed class Particles : WorldGraphic
{
    private readonly List<Particle> _particles = [];
    private float _age;
    private float _owed;

    public Sprite? Sprite { get; set; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }

    /// <summary>Particles let out at once by <see cref="Play"/>.</summary>
    public int Burst { get; set; }

    /// <summary>How long the emitter runs, in seconds.</summary>
    public float Duration { get; set; } = float.PositiveInfinity;

    /// <summary>Starts as if it had run for one lifetime already, as weather should.</summary>
    public bool Prewarm { get; set; }
    public float Lifetime { get; set; } = 1;

    /// <summary>The box, in the node's space, in which particles are born.</summary>
    public Vector3 Area { get; set; }
    public Vector3 Velocity { get; set; }

    /// <summary>The most that each axis of a particle's velocity strays, either way.</summary>
    public Vector3 Spread { get; set; }
    public Vector3 Acceleration { get; set; }
    public float StartSize { get; set; } = 1;
    public float EndSize { get; set; } = 1;

    /// <summary>The fastest turn, in degrees a second, either way.</summary>
    public float Spin { get; set; }

    /// <summary>The particles that are out move along with the node, as they must where the world moves and not the camera.</summary>
    public bool FollowsNode { get; init; }

    public bool IsEmitting { get; private set; }

    private Vector3 Origin => FollowsNode ? Node.Position : Vector3.Zero;

    public void Play()
    {
        (_age, _owed, IsEmitting) = (0, 0, true);
        Emit(Burst);
        for (var step = 0; Prewarm && step < 20; step++)
            Advance(Lifetime / 20);
    }

    public void Emit(int count)
    {
        for (var i = 0; i < count; i++)
            _particles.Add(
                new Particle
                {
                    Position = Node.LocalToWorld(Area * Scatter() / 2) - Origin,
                    Velocity = Velocity + Spread * Scatter(),
                    Lifetime = Lifetime * Rng.Range(0.75f, 1),
                    Scale = Rng.Range(0.7f, 1.15f),
                    Spin = float.DegreesToRadians(Rng.Range(-Spin, Spin)),
                }
            );
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _particles.Clear();
        Play();
    }

    protected override void OnUpdate() => Advance(Clock.DeltaTime);

    internal override void Draw(WorldPainter painter)
    {
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(_particles))
        {
            var life = particle.Age / particle.Lifetime;
            var size = float.Lerp(StartSize, EndSize, life) * particle.Scale;
            var (sin, cos) = MathF.SinCos(particle.Spin * particle.Age);
            var across = (painter.Right * cos + painter.Up * sin) * size;
            var up = (painter.Up * cos - painter.Right * sin) * size;
            var fade = Math.Min(Math.Min(life * 8, (1 - life) * 2), 1);
            var patch = new Patch(Origin + particle.Position - (across + up) / 2, across, up);
            painter.Draw(patch, Sprite, Quad.WholePicture, Color.WithAlpha(Color.A * fade));
        }
    }

    private static Vector3 Scatter() => new(Rng.Range(-1f, 1), Rng.Range(-1f, 1), Rng.Range(-1f, 1));

    private void Advance(float seconds)
    {
        _age += seconds;
        IsEmitting &= Rate > 0 && _age <= Duration;
        if (IsEmitting)
        {
            _owed += Rate * seconds;
            Emit((int)_owed);
            _owed %= 1;
        }
        foreach (ref var particle in CollectionsMarshal.AsSpan(_particles))
        {
            particle.Age += seconds;
            particle.Velocity += Acceleration * seconds;
            particle.Position += particle.Velocity * seconds;
        }
        _particles.RemoveAll(static particle => particle.Age >= particle.Lifetime);
    }

    private struct Particle
    {
        public Vector3 Position;
        public Vector3 Velocity;
        public float Age;
        public float Lifetime;
        public float Scale;
        public float Spin;
    }
}
