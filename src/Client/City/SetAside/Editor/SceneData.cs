namespace tovo.City;

/// <summary>A city layout as the offline editor stores it.</summary>
public sealed class SceneData
{
    public List<ItemData> items = [];

    /// <summary>An item that is there already only moves.</summary>
    public void AddOrUpdateItem(int instanceId, int itemId, int posX, int posZ)
    {
        var item = GetItem(instanceId);
        if (item == null)
            items.Add(item = new ItemData { instanceId = instanceId, itemId = itemId });
        (item.posX, item.posZ) = (posX, posZ);
    }

    public void RemoveItem(int instanceId)
    {
        if (GetItem(instanceId) is { } item)
            items.Remove(item);
    }

    public ItemData? GetItem(int instanceId) => items.FindLast(item => item.instanceId == instanceId);
}
