namespace tovo.Store;

/// <summary>Payments on Facebook, for a build that runs there. Every build reports its purchases to Facebook's app events.</summary>
public sealed partial class FBPayments : Component
{
    /// <summary>The product page as Facebook last read it.</summary>
    public IAPProduct? Product { get; private set; }

    private static ISocialService Social => PhoneServices.Current.Social;

    public static void LogPurchase(decimal value, string currency, Dictionary<string, string> parameters)
    {
        if (Social.IsInitialized)
            Social.LogPurchase(value, currency, parameters);
        else
            Social.Init(() => Social.LogPurchase(value, currency, parameters));
    }

    protected override void OnStarted() =>
        GameManager.Instance.CallFBLogin(result => Log.Error("FbPayments login result: {Result}", result));

    private void APICallback(SocialResult result) =>
        Product = result.Failed ? null : new IAPProduct(JsonReading.ParseObject(result.Raw));
}
