using System.Globalization;
using System.Text.Json;
using Zund.Protocol;

namespace Zund.Services;

/// <summary>One payment, as the desktop store remembers it. A subscription gets a new one for every period.</summary>
public sealed record DesktopPurchase(string ProductId, string Token, DateTimeOffset PaidAt)
{
    public bool IsConfirmed { get; set; }

    /// <summary>What the game wants to find in the receipt.</summary>
    public string Payload { get; init; } = "";

    /// <summary>The end of a subscription's period; null for a consumable.</summary>
    public DateTimeOffset? EndsAt { get; init; }
    public bool AutoRenewing { get; set; }

    internal string Receipt(string packageName)
    {
        var json = JsonSerializer.Serialize(
            new
            {
                autoRenewing = AutoRenewing ? "true" : "false",
                orderId = $"DESKTOP.{Token}",
                packageName,
                productId = ProductId,
                purchaseTime = PaidAt.ToUnixTimeMilliseconds().ToString(CultureInfo.InvariantCulture),
                purchaseState = "0",
                developerPayload = Payload,
                purchaseToken = Token,
            }
        );
        var payload = JsonSerializer.Serialize(new { json, signature = ReceiptSeal.Of(json) });
        return JsonSerializer.Serialize(
            new
            {
                Store = "Desktop",
                TransactionID = Token,
                Payload = payload,
            }
        );
    }
}
