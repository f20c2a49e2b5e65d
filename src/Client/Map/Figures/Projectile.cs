namespace tovo.Map;

/// <summary>An arrow or a boulder that flies in an arc from its figure, and raises dust where it lands.</summary>
public sealed class Projectile : View
{
    private const float Height = 1.2f;
    private const float LaunchHeight = 0.5f;
    private const float FlightSeconds = 0.7f;
    private const float DustSeconds = 0.35f;

    private Quad _picture = null!;
    private float _age;
    private float _range;

    /// <param name="from">In the figure's space, as is the range.</param>
    public void Fire(Vector3 from, int heading, float range, bool isBoulder)
    {
        (Node.LocalPosition, Node.EulerAngles, _range) = (from, new Vector3(0, heading, 0), range);
        _picture.Sprite = Sprites.Get(isBoulder ? "battle_boulder" : "battle_arrow");
        (_picture.Size, _picture.Color, _age) = (new Vector2(0.55f), Color.White, 0);
        Fly(0);
        SetActive(true);
    }

    protected override Node Build() =>
        _picture = new Node("Picture").Add(new Quad { SortingLayer = MapLayers.Effects });

    protected override void OnUpdate()
    {
        _age += Clock.DeltaTime;
        if (_age < FlightSeconds)
            Fly(_age / FlightSeconds);
        else if (_age < FlightSeconds + DustSeconds)
            RaiseDust((_age - FlightSeconds) / DustSeconds);
        else
            SetActive(false);
    }

    // The picture points up, and lies level when pitched by a right angle.
    private void Fly(float progress)
    {
        var height = LaunchHeight * (1 - progress) + Height * 4 * progress * (1 - progress);
        _picture.Node.LocalPosition = new Vector3(0, height, _range * progress);
        _picture.Node.LocalEulerAngles = new Vector3(float.Lerp(65, 115, progress), 0, 0);
    }

    private void RaiseDust(float progress)
    {
        _picture.Sprite = Sprites.Get("battle_dust");
        _picture.Size = new Vector2(float.Lerp(0.3f, 0.75f, progress));
        _picture.Color = Color.White.WithAlpha(1 - progress * progress);
    }
}
