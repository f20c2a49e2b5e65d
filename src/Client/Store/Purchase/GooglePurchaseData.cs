namespace tovo.Store;

/// <summary>A receipt, which is JSON within JSON within JSON. One that cannot be read leaves everything empty.</summary>
public sealed class GooglePurchaseData
{
    public GooglePurchaseData(string? receipt)
    {
        var payload = JsonReading.ParseObject(JsonReading.ParseObject(receipt ?? "").Text("Payload"));
        var purchase = JsonReading.ParseObject(payload.Text("json"));
        json = new GooglePurchaseJson(purchase);
        if (purchase != null)
            (inAppPurchaseData, inAppDataSignature) = (payload.Text("json"), payload.Text("signature"));
    }

    /// <summary>The purchase, to the letter as the store signed it.</summary>
    public string inAppPurchaseData { get; } = "";
    public string inAppDataSignature { get; } = "";
    public GooglePurchaseJson json { get; }
}
