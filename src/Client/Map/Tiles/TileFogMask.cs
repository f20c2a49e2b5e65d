namespace tovo.Map;

/// <summary>The hole in the fog over one square, open while that square is cleared.</summary>
public sealed class TileFogMask : Component
{
    private const float FullScale = 0.3f;
    private const float OpenSeconds = 0.7f;
    private const float LongestDelay = 0.3f;

    /// <summary>In world units: wide enough to merge with its neighbours.</summary>
    private const float Width = 5.8f;

    private Tween? _opening;

    public FogSquareInfo Square { get; set; }
    public bool IsOpen => Node.Active;

    /// <summary>As open as it gets.</summary>
    public bool IsWide => IsOpen && _opening is not { IsDone: false };

    /// <summary>Opens or closes as the fog tables say.</summary>
    public void Follow(bool isAnimated)
    {
        if (!MapHelper.CheckFogOnTileSquare(Square))
            Close();
        else if (!IsOpen)
            Open(isAnimated);
    }

    public void Close()
    {
        _opening?.Kill();
        _opening = null;
        SetActive(false);
    }

    protected override void OnAttached()
    {
        SetActive(false);
        var side = Width / FullScale / MapHelper.TileSize.X;
        Node.Add(new FogMask { Sprite = Sprites.Get("map_fog_hole"), Size = new Vector2(side) });
    }

    private void Open(bool isAnimated)
    {
        Node.LocalScale = new Vector3(isAnimated ? 0 : FullScale);
        SetActive(true);
        if (isAnimated)
            _opening = Node.TweenScale(FullScale, OpenSeconds)
                .SetEase(Ease.InOutElastic)
                .SetDelay(Rng.Range(0, LongestDelay));
    }
}
