namespace tovo.Items;

/// <summary>One line of a reward: an item and how many of it.</summary>
public sealed class ItemModel
{
    public string Id { get; set; } = "";
    public ulong Amount { get; set; }

    public static ItemModel[] ReadAll(JsonNode? rewards) =>
        [
            .. rewards
                .Elements()
                .Select(entry => new ItemModel { Id = entry.Text("id"), Amount = entry.ULong("amount") }),
        ];
}
