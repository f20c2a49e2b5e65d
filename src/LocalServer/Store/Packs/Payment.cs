using Zund.Protocol;

namespace Zund.LocalServer.Store;

/// <summary>A claim to have paid for a pack, from any of the client's store back-ends.</summary>
/// <param name="Token">The same however often one payment is sent; null where there was no payment.</param>
/// <param name="HasReceipt">The store vouches for it, so it is honoured even after the offer has ended.</param>
internal sealed record Payment(Pack Pack, string? Token, bool HasReceipt)
{
    private const int LongestToken = 128;

    public static Payment Read(Request request)
    {
        if (request.Flag("fakePayment"))
            return new(Pack.OfProduct(request.Text("productId")), Token: null, HasReceipt: false);
        if (request.OptionalText("paymentId", LongestToken) is { } id)
            return new(Pack.OfProduct(id.Split('/')[0]), id, HasReceipt: false);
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
        return new(Pack.OfProduct(productId), token, HasReceipt: true);
    }
}
