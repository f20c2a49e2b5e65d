/*
 * Sends a purchase at once if the social service is ready, and otherwise starts the service and
 * sends from its callback, since logging needs it initialized.
 */
namespace tovo.Store;

/// <summary>Reports purchases to Facebook's app events.</summary>
public sealed partial class FBPayments : Component
{
    private static ISocialService Social => PhoneServices.Current.Social;

    public static void LogPurchase(decimal value, string currency, Dictionary<string, string> parameters)
    {
        if (Social.IsInitialized)
            Social.LogPurchase(value, currency, parameters);
        else
            Social.Init(() => Social.LogPurchase(value, currency, parameters));
    }
}
