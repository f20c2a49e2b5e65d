/*
 * Holds one picture and the offset from its start to its end, which lets pieces be chained.
 * GetUnitOfType is the way to get one, as the constructor is private, and it throws for NONE and
 * undefined values.
 */
namespace tovo.City.Trench;

/// <summary>One piece of the trench, in its parent's x-y plane. It starts at its node.</summary>
public sealed partial class TrenchUnit : Component
{
    private readonly Quad spriteRenderer = new() { Order = CityOrder.Trench };
    private readonly Vector3 _end;

    private TrenchUnit(TrenchUnitType type)
    {
        var (sprite, end) = TrenchArt.Piece((int)type);
        (UnitType, _end) = (type, new Vector3(end, 0));
        CityArt.Show(spriteRenderer, sprite);
    }

    public TrenchUnitType UnitType { get; }
    public Vector3 StartPoint => Node.Position;
    /// <summary>
    /// Goes through the node's transform, so it is right only once the piece has its parent and
    /// position.
    /// </summary>
    public Vector3 EndPoint => Node.LocalToWorld(_end);

    /// <summary>A new piece of that kind.</summary>
    public static TrenchUnit GetUnitOfType(TrenchUnitType type) =>
        type != TrenchUnitType.NONE && Enum.IsDefined(type)
            ? new Node(type.ToString()).Add(new TrenchUnit(type))
            : throw new ArgumentException($"No unit of type: {type}");

    public void SetRenderOrder(int order) => spriteRenderer.Order = CityOrder.Trench + order;

    public void SetRelativeToPosition(Vector3 position) => Node.Position = position;

    protected override void OnAttached() => Node.Add(spriteRenderer);
}
