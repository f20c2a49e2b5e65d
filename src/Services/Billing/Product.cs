namespace Zund.Services;

/// <summary>Something that the platform store sells, in its words and currency.</summary>
public sealed class Product(ProductDefinition definition)
{
    public ProductDefinition Definition => definition;
    public bool AvailableToPurchase { get; init; }
    public string Title { get; init; } = "";
    public string Description { get; init; } = "";
    public decimal Price { get; init; }
    public string PriceText { get; init; } = "";
    public string IsoCurrencyCode { get; init; } = "";

    /// <summary>Of a purchase that is not confirmed yet, or of a subscription that runs.</summary>
    public string? Receipt { get; set; }
    public string? TransactionId { get; set; }
    public bool HasReceipt => Receipt != null;
}
