namespace tovo;

/// <summary>Orders a map picture, and the extras just above it, by how far it stands in front of a reference depth.</summary>
public sealed class SortOrderBasedOnZ : Component
{
    private int lastSortingLayerSet = int.MinValue;

    public WorldGraphic? spriteRToSet { get; set; }
    public List<WorldGraphic> extraSprites { get; } = [];
    public Node? parentTransform { get; set; }
    public float granularity { get; set; } = 100;

    // TODO(map): take the depth from the grid helper's buffer and the map controller's reference point
    public void SetSortOrder(float referenceDepth)
    {
        if (parentTransform?.Parent is not { } space || spriteRToSet == null)
            return;
        var order = (int)((referenceDepth - space.WorldToLocal(spriteRToSet.Node.Position).Z) * granularity);
        if (order == lastSortingLayerSet)
            return;
        spriteRToSet.Order = lastSortingLayerSet = order;
        foreach (var extra in extraSprites)
            (extra.SortingLayer, extra.Order) = (spriteRToSet.SortingLayer, ++order);
    }

    protected override void OnEnabled() => lastSortingLayerSet = int.MinValue;
}
