namespace tovo.Store;

/// <summary>A product of the platform store, with its texts and price as that store shows them to this player.</summary>
public sealed record IAPProduct(string productId, string title, string price, string description, string currencyCode)
{
    public IAPProduct(Product product)
        : this(product.Definition.Id, product.Title, product.PriceText, product.Description, product.IsoCurrencyCode)
    { }

    /// <summary>From a product page of the Facebook Graph.</summary>
    public IAPProduct(JsonNode? page)
        : this(
            page.Text("url"),
            page.Text("title"),
            FirstPrice(page).Text("amount"),
            page.Text("description"),
            FirstPrice(page).Text("currency")
        ) { }

    private static JsonNode? FirstPrice(JsonNode? page) =>
        page.GetValue("data").GetValue("price").Elements().FirstOrDefault();
}
