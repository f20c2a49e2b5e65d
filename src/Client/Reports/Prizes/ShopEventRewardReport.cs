namespace tovo.Reports;

/// <summary>Tokens for the event shop, and the deed that turned them up.</summary>
public sealed class ShopEventRewardReport(JsonNode? report) : Report(report)
{
    public JsonNode? ItemsObject => Details.GetValue("items");
    public string Source => Details.Text("source");
    public SpecialEventType EventType => Details.Season();
    public List<ItemToken> Tokens => field ??= [.. ItemsObject.Elements().Select(Read).OfType<ItemToken>()];

    private static Item? Read(JsonNode? entry) =>
        Game.Instance.Items.GetItem(entry.Int("id"))?.Copy(amount: entry.Int("amount"));
}
