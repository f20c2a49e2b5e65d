/// <summary>A village, whose reward each player may collect once.</summary>
public partial class VillageCacheResource : MapCacheResource
{
    public VillageCacheResource(JsonNode? details)
        : base(details) { }

    public VillageCacheResource(Vector2 gridPosition, Vector2 cell)
        : base(gridPosition, cell) { }

    public bool IsCollected { get; private set; }
    public int CellId => MapHelper.GetCellId(Cell);

    // The two fog squares in front of the village: clearing either one uncovers it.
    public Vector2 GetBottomLeftFogSquarePosition => GridPosition - Vector2.One;
    public Vector2 GetBottomRightFogSquarePosition => GridPosition - Vector2.UnitY;
    public bool BottomLeftSquareStatus => MapHelper.CheckFogOnGridPosition(GetBottomLeftFogSquarePosition);
    public bool BottomRightSquareStatus => MapHelper.CheckFogOnGridPosition(GetBottomRightFogSquarePosition);

    public bool IsVisible => !MapHelper.UseFogOfWar || BottomLeftSquareStatus || BottomRightSquareStatus;

    public override void ConstructResource(JsonNode? details)
    {
        base.ConstructResource(details);
        IsCollected = details.Bool("isHelped");
    }

    public void SetCollectStatus(bool status) => IsCollected = status;
}
