namespace tovo.Items;

/// <summary>One line of a list of items: which, and how many.</summary>
public sealed class ItemDetails(JsonNode? json = null)
{
    public int ID { get; } = json.Int("id");
    public int Amount { get; } = json.Int("amount");
}
