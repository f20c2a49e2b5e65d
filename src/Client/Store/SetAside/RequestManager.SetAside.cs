namespace tovo.Net;

// What nothing calls now.
public partial class RequestManager
{
    public IEnumerator ValidateEditorTransaction(string productId, Response response) =>
        Send(
            "city.paymentsHandler.validateTransaction",
            response,
            new() { ["fakePayment"] = true, ["productId"] = productId }
        );
}
