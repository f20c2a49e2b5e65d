namespace tovo.Map;

/// <summary>A marker that lies on the overview and can be tapped.</summary>
public sealed class ClickableObject : PooledMapObject
{
    /// <summary>A marker is small, so it takes taps from round about.</summary>
    private const float ColliderSizeMultiplier = 1.4f;
    private const float PictureWidth = 3.2f;

    private Quad _spriteRenderer = null!;
    private Quad _colours = null!;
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
    /// At scale 1 the picture is <see cref="PictureWidth"/> wide. Its roof takes the colour, which alone changes without a
    /// sprite.
    /// </summary>
    public void UpdateRenderer(Sprite? sprite, Color color)
    {
        _colours.Color = color;
        if (sprite == null)
            return;
        (_spriteRenderer.Sprite, _spriteRenderer.Size) = (sprite, sprite.Size / sprite.Size.X * PictureWidth);
        (_colours.Sprite, _colours.Size) = (Sprites.Get($"{sprite.Name}_colours"), _spriteRenderer.Size);
        _collider.Size = new Vector3(_spriteRenderer.Size * ColliderSizeMultiplier, 1);
    }

    public void SetOnclickDetails(Vector2 gridPos, Action<Vector2>? callback) =>
        (GridPosition, onClickCallback) = (gridPos, callback);

    public void OnClick() => onClickCallback?.Invoke(GridPosition);

    protected override void OnAttached()
    {
        Node.Layer = Constants.ZoomLevel4MapLayer;
        _spriteRenderer = Node.Add(new Quad { SortingLayer = MapLayers.Objects });
        _colours = Node.Add(new Quad { SortingLayer = MapLayers.Objects });
        _collider = Node.Add<BoxCollider>();
    }
}
