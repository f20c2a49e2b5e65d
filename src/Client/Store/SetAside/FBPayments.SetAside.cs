namespace tovo.Store;

// Payments on Facebook, for a build that runs there.
public sealed partial class FBPayments
{
    /// <summary>The product page as Facebook last read it.</summary>
    public IAPProduct? Product { get; private set; }

    /// <summary>Has Facebook read the pack's product page anew.</summary>
    public void BuyPack() =>
        Social.Graph(
            $"?id={Utils.EscapeURL(IAPSettings.Instance.FacebookProductUrl)}&scrape=true&method=post",
            HttpMethod.Post,
            APICallback
        );

    protected override void OnStarted() =>
        GameManager.Instance.CallFBLogin(result => Log.Error("FbPayments login result: {Result}", result));

    private void APICallback(SocialResult result) =>
        Product = result.Failed ? null : new IAPProduct(JsonReading.ParseObject(result.Raw));
}
