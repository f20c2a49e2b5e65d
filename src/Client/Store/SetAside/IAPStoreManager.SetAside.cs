/*
 * Has the server validate a Facebook payment by its id and hands the outcome to the caller's
 * completion.
 */
namespace tovo.Store;

// What nothing calls now.
public sealed partial class IAPStoreManager
{
    public IEnumerator validateFBPurchaseIenum(string paymentId, Action<bool> completion)
    {
        yield return Server.Ask(
            this,
            response => RequestManager.Instance.ValidateFacebookTransaction(paymentId, "", response),
            answered: completion
        );
    }
}
