using static tovo.City.Common;

namespace tovo.City;

/// <summary>Draws an item as a stack of camera-facing quads, and redraws it when its facing, state or stage changes.</summary>
public sealed partial class BaseItemRendererScript(BaseItemScript BaseItem) : Component
{
    private const float HoverHeight = 0.15f;

    private static readonly Color BlockedTint = new(1, 0.55f, 0.5f, 0.85f);
    private static readonly Color InTheWayTint = new(1, 0.5f, 0.42f);
    private static readonly Vector3 Middle = new(0.5f, 0, 0.5f);

    private readonly List<RenderQuadScript> _renderQuads = [];
    private (Direction, State, Common.Level, int Rise, Color Tint) _drawn;
    private float _animationSpeed = 1;
    private Vector3 _restPosition;
    private Quad? _scaffold;
    private Tween? _dragTweener;
    private Tween? _punch;

    /// <summary>Stands in the middle of the footprint, which is also what the item is sorted by.</summary>
    public Node RenderQuadsContainer { get; } = new("Quads") { LocalEulerAngles = CameraManager.Angles };

    public IReadOnlyList<RenderQuadScript> GetRenderQuads => _renderQuads;

    /// <summary>The world's height, in footprints over their middle, that looks as high as the picture's top.</summary>
    public float Top =>
        _renderQuads
            .Where(quad => quad.TextureData!.parent.renderingLayer == RenderingLayer.SPRITE)
            .Select(quad => quad.Node.LocalPosition.Y + quad.Node.LocalScale.Y / 2)
            .DefaultIfEmpty()
            .Max() / MathF.Cos(float.DegreesToRadians(CameraManager.Angles.X));

    public bool IsRaised => _drawn.Rise == CityOrder.Raised;

    /// <summary>A picture drawn elsewhere that stands for this item, as the gate does for the walls.</summary>
    public Quad? StandIn { get; set; }
    public bool IsScaffolded => _scaffold is { Node.Active: true };

    // A builder works at the far side of his building, where he is seen only if he is drawn as if on top of it.
    private (Direction, State, Common.Level, int Rise, Color Tint) Look =>
        (
            BaseItem.direction,
            BaseItem.state,
            BaseItem.level,
            BaseItem.IsLifted || !BaseItem.ownedItem || BaseItem.IsAtWork ? CityOrder.Raised
            : BaseItem.building is { IsDecoration: true } && BaseItem.IsInTheWay ? CityOrder.OverRaised
            : 0,
            BaseItem.IsLifted && !BaseItem.IsPlaceable.Value ? BlockedTint
            : BaseItem.IsInTheWay && BaseItem.building is not { IsDecoration: true } ? InTheWayTint
            : Color.White
        );

    public void Init()
    {
        var jitter =
            BaseItem.IsCharacter ? 0.3f
            : BaseItem.building is { IsDecoration: true } ? 0.05f
            : 0;
        _restPosition = Middle + new Vector3(Rng.Range(-jitter, jitter), 0, Rng.Range(-jitter, jitter));
        (RenderQuadsContainer.LocalPosition, _animationSpeed) = (_restPosition, 1);
        UpdateRenderQuads();
    }

    public void Refresh()
    {
        if (Look == _drawn)
            return;
        var wasOverRaised = _drawn.Rise == CityOrder.OverRaised;
        UpdateRenderQuads();
        if (_drawn.Rise == CityOrder.OverRaised && !wasOverRaised)
            Punch(0.25f, 0.4f, vibrato: 4);
    }

    public void Clear()
    {
        RenderQuadsContainer.KillTweens();
        DropQuadsFrom(0);
        StandIn = null;
    }

    /// <summary>Whether the ray meets what stands up from the ground.</summary>
    public bool Covers(Ray ray) =>
        StandIn?.Covers(ray)
        ?? _renderQuads.Exists(quad =>
            quad.TextureData!.parent.renderingLayer == RenderingLayer.SPRITE && quad.Quad.Covers(ray)
        );

    public void SetAnimationSpeed(float _speedMultiplier)
    {
        _animationSpeed = _speedMultiplier;
        foreach (var quad in _renderQuads)
            quad.TextureSheetAnimation.Fps = quad.TextureData!.fps * _speedMultiplier;
    }

    public void ShowScaffold(bool shown)
    {
        var side = BaseItem.itemData.gridSize;
        shown &= side > 1;
        if (shown)
            CityArt.Show(_scaffold ??= MakeScaffold(), $"scaffold_{side}", side);
        _scaffold?.SetActive(shown);
    }

    /// <summary>Bobs the picture above the ground until it is told to stop.</summary>
    public void Hover()
    {
        StopHovering();
        _dragTweener = RenderQuadsContainer
            .TweenLocalPosition(_restPosition with { Y = HoverHeight }, 0.8f)
            .SetEase(Ease.InOutSine)
            .SetLoops(-1, LoopType.Yoyo);
    }

    public void StopHovering()
    {
        _dragTweener?.Kill();
        RenderQuadsContainer.LocalPosition = _restPosition;
    }

    /// <summary>Replaces a punch under way, whose swing would otherwise become the new size.</summary>
    public Tween Punch(float strength, float duration, int vibrato = 10)
    {
        _punch?.Kill();
        RenderQuadsContainer.LocalScale = Vector3.One;
        return _punch = RenderQuadsContainer.PunchScale(new Vector3(strength), duration, vibrato);
    }

    protected override void OnAttached() => Node.AddChild(RenderQuadsContainer);

    // The quads in place are reused: walkers turn all the time.
    private void UpdateRenderQuads()
    {
        _drawn = Look;
        var count = 0;
        foreach (var id in BaseItem.itemData.GetSprites(BaseItem.state))
        {
            if (CitySprites.GetSprite(id) is not { } sprite)
                continue;
            var data = sprite.hasDirection
                ? sprite.GetTextureData(BaseItem.direction)
                : sprite.GetTextureData(BaseItem.level);
            if (!data.IsEmpty && data.scale > 0)
                SetQuad(count++, data);
        }
        DropQuadsFrom(count);
        SetAnimationSpeed(_animationSpeed);
        if (BaseItem.IsWall)
            BaseItem.UpdateWall();
        _scaffold?.Order = OrderOf(CityOrder.Sprites);
        var isMirrored = BaseItem.IsCharacter && BaseItem.direction > Direction.TOP;
        if (_punch is not { IsDone: false })
            RenderQuadsContainer.LocalScale = new Vector3(isMirrored ? -1 : 1, 1, 1);
    }

    private void SetQuad(int layer, SpriteCollection.TextureData data)
    {
        if (layer == _renderQuads.Count)
            _renderQuads.Add(Utilities.CreateInstance<RenderQuadScript>(RenderQuadsContainer));
        var quad = _renderQuads[layer];
        quad.SetData(data, layer);
        (quad.Quad.SortBy, quad.Quad.Order) = (RenderQuadsContainer, OrderOf(data.RenderQueue));
        quad.Quad.Color = _drawn.Tint;
        quad.Quad.Lingers = BaseItem.IsCharacter;
    }

    private int OrderOf(int queue) => queue + _drawn.Rise;

    private void DropQuadsFrom(int first)
    {
        for (var layer = first; layer < _renderQuads.Count; layer++)
            Utilities.CityPool.Despawn(_renderQuads[layer].Node);
        _renderQuads.RemoveRange(first, _renderQuads.Count - first);
    }

    private Quad MakeScaffold()
    {
        // At the footprint's near corner, and a hair in front of the building.
        var corner = new Node("Scaffold", RenderQuadsContainer) { LocalPosition = new Vector3(0, -0.5f, -0.01f) };
        return corner.Add(new Quad { Order = OrderOf(CityOrder.Sprites) });
    }
}
