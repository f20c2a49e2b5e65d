namespace tovo;

/// <summary>Orders a map picture, and the extras just above it, by how far it stands in front of the loaded area's near edge.</summary>
public sealed class SortOrderBasedOnZ : Component
{
    private int lastSortingLayerSet = int.MinValue;

    public WorldGraphic? spriteRToSet { get; set; }
    public List<WorldGraphic> extraSprites { get; } = [];
    public Node? parentTransform { get; set; }
    public float granularity { get; set; } = 100;

    public void SetSortOrder()
    {
        if (parentTransform?.Parent is not { } space || spriteRToSet == null)
            return;
        var grid = GridHelperClass.Instance;
        var bottomRow = (int)MapController.Instance.CurrentGridReferencePoint.Y - grid.GridBufferSize.Y / 2;
        var referenceDepth = grid.GridToWorld(0, bottomRow).Z;
        var order = (int)((referenceDepth - space.WorldToLocal(spriteRToSet.Node.Position).Z) * granularity);
        if (order == lastSortingLayerSet)
            return;
        spriteRToSet.Order = lastSortingLayerSet = order;
        foreach (var extra in extraSprites)
            (extra.SortingLayer, extra.Order) = (spriteRToSet.SortingLayer, ++order);
    }

    protected override void OnEnabled() => lastSortingLayerSet = int.MinValue;
}
