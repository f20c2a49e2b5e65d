/*
 * Asks the server to validate a Facebook payment and passes on the outcome once the request has
 * ended.
 */
namespace tovo.Store;

public sealed partial class IAPStoreManager
{
    public IEnumerator validateFBPurchaseIenum(string paymentId, Action<bool> completion)
    {
        var response = new Response();
        yield return RequestManager.Instance.ValidateFacebookTransaction(paymentId, "", response);
        completion(response.Succeeded);
    }
}
