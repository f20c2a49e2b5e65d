/*
 * Copies a purchase's fields out of parsed JSON as text, once, at construction. A field without a
 * value is null. GooglePurchaseData makes one even when the receipt couldn't be read, so json
 * itself may be null.
 */
namespace tovo.Store;

public sealed class GooglePurchaseJson(JsonNode? json)
{
    public string? autoRenewing { get; } = json.GetValue("autoRenewing")?.AsText();
    public string? orderId { get; } = json.GetValue("orderId")?.AsText();
    public string? packageName { get; } = json.GetValue("packageName")?.AsText();
    public string? productId { get; } = json.GetValue("productId")?.AsText();
    public string? purchaseTime { get; } = json.GetValue("purchaseTime")?.AsText();
    public string? purchaseState { get; } = json.GetValue("purchaseState")?.AsText();
    public string? developerPayload { get; } = json.GetValue("developerPayload")?.AsText();
    public string? purchaseToken { get; } = json.GetValue("purchaseToken")?.AsText();
}
