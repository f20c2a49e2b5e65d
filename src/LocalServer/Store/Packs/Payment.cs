using Zund.Protocol;

namespace Zund.LocalServer.Store;

/// <summary>A claim to have paid for a pack, from any of the client's store back-ends.</summary>
/// <param name="Token">The same however often one payment is sent.</param>
/// <param name="Buyer">The id of the player who paid; null in receipts that do not name him.</param>
internal sealed record Payment(Pack Pack, string Token, int? Buyer)
{
    private const int LongestToken = 128;

    public static Payment Read(Request request)
    {
        // Nobody here can vouch for these two, which come without a receipt.
        Require(!request.Has("fakePayment") && !request.Has("paymentId"), "ServerInvalidReceipt");
        return request.Has("receipt")
            ? FromReceipt(request.Object("receipt"), "json", request.Text("productId"))
            : FromReceipt(request, "purchaseData", request.Text("productId"));
    }

    private static Payment FromReceipt(Fields receipt, string dataKey, string productId)
    {
        Require(receipt.Text("signature") == ReceiptSeal.Of(receipt.Text(dataKey)), "ServerInvalidReceipt");
        var purchase = receipt.Object(dataKey);
        var token = purchase.Text("purchaseToken", LongestToken);
        Require(token != "" && purchase.Text("productId") == productId, "ServerInvalidReceipt");
        var buyer = purchase.OptionalText("developerPayload") is { Length: > 0 } payload
            ? Fields.ToInt(payload)
            : (int?)null;
        return new(Pack.OfProduct(productId), token, buyer);
    }
}
