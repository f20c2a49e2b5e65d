namespace tovo.Map;

/// <summary>A marker that lies on the overview and can be tapped.</summary>
public sealed class ClickableObject : PooledMapObject
{
    /// <summary>A marker is small, so it takes taps from round about.</summary>
    private const float ColliderSizeMultiplier = 1.4f;
    private const float PictureWidth = 1.7f;

    /// <summary>Of the ring round its foot, beside the picture.</summary>
    private static readonly Vector2 RingShare = new(1.05f, 0.72f);

    private Quad _spriteRenderer = null!;
    private Quad _ring = null!;
    private BoxCollider _collider = null!;
    private Action<Vector2>? onClickCallback;

    public Vector2 GridPosition { get; private set; }

    public override void Set(Node parent, Vector3 localPosition)
    {
        Node.LocalEulerAngles = MapScene.FlatAngles;
        base.Set(parent, localPosition);
    }

    public void UpdateScale(Vector3 scale) => Node.LocalScale = scale;

    /// <summary>
    /// At scale 1 the picture is <see cref="PictureWidth"/> wide, and the colour that of the ring under it. Without a
    /// sprite only the colour changes.
    /// </summary>
    public void UpdateRenderer(Sprite? sprite, Color color)
    {
        _ring.Color = color;
        if (sprite == null)
            return;
        (_spriteRenderer.Sprite, _spriteRenderer.Size) = (sprite, sprite.Size / sprite.Size.X * PictureWidth);
        _ring.Size = _spriteRenderer.Size * RingShare;
        _collider.Size = new Vector3(_spriteRenderer.Size * ColliderSizeMultiplier, 1);
    }

    public void SetOnclickDetails(Vector2 gridPos, Action<Vector2>? callback) =>
        (GridPosition, onClickCallback) = (gridPos, callback);

    public void OnClick() => onClickCallback?.Invoke(GridPosition);

    protected override void OnAttached()
    {
        Node.Layer = Constants.ZoomLevel4MapLayer;
        _spriteRenderer = Node.Add(new Quad { SortingLayer = MapLayers.Objects });
        _ring = new Node("Ring", Node).Add(
            new Quad
            {
                Sprite = Sprites.Get("battle_ring"),
                Pivot = new Vector2(0.5f, 0.85f),
                SortingLayer = MapLayers.Objects,
                Order = -1,
            }
        );
        _collider = Node.Add<BoxCollider>();
    }
}
