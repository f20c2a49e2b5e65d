namespace tovo.Events;

/// <summary>A limited-time exchange of event tokens for items.</summary>
public sealed partial class ShopEvent(JsonNode? json) : BasicEvent(json)
{
    public int ID { get; } = json.Int("id");
    public string Type { get; } = json.Text("type");
    public List<ShopItemDetails> ShopItems { get; } =
    [.. json.GetValue("shop").Elements().Select(offer => new ShopItemDetails(json.Int("id"), offer))];
    public DateTime AnnounceDate { get; } = json.Date("announceAt") ?? default;
    public DateTime CollectFinishDate { get; } = json.Date("collectFinishAt") ?? default;

    /// <summary>The activities that yield tokens.</summary>
    public List<string> Sources { get; } = [.. json.GetValue("sources").Elements().Select(source => source.AsText())];
    public List<int> TokenIDs { get; } = [.. json.GetValue("tokens").Elements().Select(id => id.AsInt())];

    /// <summary>The ids of the tokens that an activity may turn up now.</summary>
    public static IEnumerable<int> TokensFrom(string source) =>
        from shop in Game.Instance.ShopEvents
        let now = Game.Instance.CurrentUtcTime
        where shop.StartDate <= now && now < shop.CollectFinishDate && shop.Sources.Contains(source)
        from token in shop.TokenIDs
        select token;

    /// <summary>This shop's token of a kind, with the amount that the player owns.</summary>
    public ItemToken? FindToken(TokenType type) =>
        TokenIDs
            .Select(Game.Instance.Items.GetItem)
            .OfType<ItemToken>()
            .FirstOrDefault(token => token.TokenType == type);
}
