namespace tovo.Store;

/// <summary>A product of the platform store, with its texts and price as that store shows them to this player.</summary>
public sealed record IAPProduct(string productId, string title, string price, string description, string currencyCode);
