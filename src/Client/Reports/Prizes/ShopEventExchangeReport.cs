namespace tovo.Reports;

/// <summary>What the event shop gave for the tokens that were left when it closed.</summary>
public sealed class ShopEventExchangeReport(JsonNode? report) : Report(report)
{
    public JsonNode? ItemsObject => Details.GetValue("items");
    public List<ItemsExchangeInfo> ExchangeItems =>
        [
            .. ItemsObject
                .Elements()
                .Select(line => new ItemsExchangeInfo(line.Int("removed"), line.Int("received"), line.Int("amount"))),
        ];
}
