/*
 * Holds one offer as read from JSON and decides whether given token counts can pay for it. Prices
 * are summed per token kind once, on construction, while Purchases grows with UpdateOnPurchase, so
 * an offer can sell out during its life.
 */
namespace tovo.Events;

/// <summary>One offer of a token shop. It is always exactly one of purchasable, too expensive and sold out.</summary>
public sealed class ShopItemDetails
{
    public ShopItemDetails(int eventId, JsonNode? json)
    {
        EventID = eventId;
        ID = json.Int("id");
        Limit = json.Int("limit");
        Purchases = json.Int("purchases");
        Items = ReadEntries(json.GetValue("items"));
        Tokens = ReadEntries(json.GetValue("tokens"));
        // CostIn sums over Tokens, so the list has to be read first.
        RequiredCommonTokens = CostIn(TokenType.Common);
        RequiredRareTokens = CostIn(TokenType.Rare);
    }

    public int EventID { get; }
    public int ID { get; }
    public int Limit { get; }
    public int Purchases { get; private set; }
    public List<ItemDetails> Items { get; }
    public List<ItemDetails> Tokens { get; }
    public int RequiredCommonTokens { get; }
    public int RequiredRareTokens { get; }
    public int TotalCost => RequiredCommonTokens + RequiredRareTokens;

    public bool CanBePurchased(int common, int rare) =>
        !Unavailable() && common >= RequiredCommonTokens && rare >= RequiredRareTokens;

    public bool TooExpensive(int common, int rare) => !Unavailable() && !CanBePurchased(common, rare);

    /// <summary>
    /// A limit of 0 makes the offer unavailable from the start, since 0 purchases already reach it.
    /// </summary>
    public bool Unavailable() => Purchases >= Limit;

    public void UpdateOnPurchase(int quantity) => Purchases += quantity;

    private static List<ItemDetails> ReadEntries(JsonNode? json) =>
        [.. json.Elements().Select(entry => new ItemDetails(entry))];

    /// <summary>
    /// Two Common costs of 5 and 3 give 8. A cost whose id does not lead to an ItemToken counts in
    /// neither total.
    /// </summary>
    private int CostIn(TokenType type) =>
        Tokens
            .Where(cost => (Game.Instance.Items.GetItem(cost.ID) as ItemToken)?.TokenType == type)
            .Sum(cost => cost.Amount);
}
