namespace tovo.Map;

/// <summary>Flashes now here, now there, where a fighting group's line meets its foe.</summary>
public sealed class FightSpark(MapObjectsGroupController group) : Component
{
    private const float Width = 1.05f;
    private const float Height = 0.45f;
    private const float FlashSeconds = 0.3f;
    private const float Pause = 0.45f;

    /// <summary>To either side of the straight way to the foe.</summary>
    private const float Spread = 0.45f;

    /// <summary>Beyond the group's edge, towards the foe.</summary>
    private const float Reach = 0.4f;

    private readonly Quad _picture = new() { SortingLayer = MapLayers.Effects };
    private float _age = Pause;

    protected override void OnAttached()
    {
        Node.LocalEulerAngles = MapScene.CameraAngles;
        Node.Add(_picture);
    }

    protected override void OnUpdate()
    {
        _age += Clock.DeltaTime;
        if (_age > FlashSeconds + Pause)
            Flash();
        var size = _age is > 0 and < FlashSeconds ? MathF.Sin(MathF.PI * _age / FlashSeconds) : 0;
        _picture.Size = new Vector2(Width * size);
    }

    private void Flash()
    {
        var stance = group.Stance;
        // None before the lines have formed, nor over an empty field.
        _picture.Sprite =
            stance.ToFoe != Vector3.Zero && stance.Share == 1 && group.IsStriking ? Sprites.Get("battle_spark") : null;
        var sideways = Vector3.Cross(Vector3.UnitY, stance.ToFoe) * Rng.Range(-Spread, Spread);
        Node.LocalPosition = stance.Offset + stance.ToFoe * (group.Below + Reach) + sideways + Vector3.UnitY * Height;
        _age = Rng.Range(-Pause, 0);
    }
}
