/// <summary>A village, whose reward each player may collect once.</summary>
public partial class VillageCacheResource : MapCacheResource
{
    public VillageCacheResource(JsonNode? details)
        : base(details) { }

    public VillageCacheResource(Vector2 gridPosition, Vector2 cell)
        : base(gridPosition, cell) { }

    public bool IsCollected { get; private set; }
    public int CellId => MapHelper.GetCellId(Cell);

    /// <summary>
    /// The collected flag is not merged with its old value: each read overwrites it, including what
    /// SetCollectStatus has set.
    /// </summary>
    public override void ConstructResource(JsonNode? details)
    {
        base.ConstructResource(details);
        IsCollected = details.Bool("isHelped");
    }

    /// <summary>
    /// Marks the record at once, without waiting for new details; the mark lasts until the next
    /// read.
    /// </summary>
    public void SetCollectStatus(bool status) => IsCollected = status;
}
