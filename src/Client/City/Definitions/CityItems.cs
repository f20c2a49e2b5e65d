namespace tovo.City;

/// <summary>The item definitions by id.</summary>
public static class CityItems
{
    static CityItems()
    {
        ProfilerHelper.BeginProfile("Items.LoadItems");
        LoadItems();
        ProfilerHelper.EndProfile();
    }

    public static Dictionary<int, ItemsCollection.ItemData> items { get; private set; } = [];

    public static void LoadItems() => items = CityDefinitions.Packed.Items.list.ToDictionary(item => item.id);

    public static ItemsCollection.ItemData? GetItem(int itemId) => items.GetValueOrDefault(itemId);

    /// <summary>For an item that should exist. A building has none while no design draws it.</summary>
    public static ItemsCollection.ItemData? Find(int itemId)
    {
        if (GetItem(itemId) is { } item)
            return item;
        Log.Error("No design draws city item {Id}", itemId);
        return null;
    }
}
