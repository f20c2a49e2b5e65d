namespace tovo.Items;

/// <summary>The items of one resource: the owned ones first, then those for sale.</summary>
public sealed class UIResourceItemsTabContent(int resourceType) : UIScrollableUIItemsList
{
    /// <summary>The order of the resource tabs.</summary>
    public enum ItemType
    {
        Food,
        Iron,
        Silver,
        Stone,
        Wood,
    }

    protected override Node Build() => CreateList().Do(list => list.Content.Add<ContainerLoadOptimizer>());

    protected override void OnEnabled() => RefreshView();

    protected override IEnumerator IRefreshView()
    {
        yield return Wait.EndOfFrame;
        DisplayContent(
            Game.Instance.Items.GetMyAndStoreItems(ItemsHandler.ItemCategory.Resource)
                .Where(item => item is ItemResource resource && resource.Type == resourceType)
                .OrderBy(item => item.ItemKind)
                .ThenBy(item => item.Quantity)
        );
    }
}
