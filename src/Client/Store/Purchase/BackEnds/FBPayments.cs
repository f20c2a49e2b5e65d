namespace tovo.Store;

public sealed class FBPayments : Component
{
    // TODO(store): the social service's app events
    public static void LogPurchase(decimal value, string currency, Dictionary<string, string> parameters) { }
}
