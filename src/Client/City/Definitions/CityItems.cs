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
}
