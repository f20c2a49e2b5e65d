namespace tovo.Store;

// What nothing calls now.
public sealed partial class FBPayments
{
    /// <summary>Has Facebook read the pack's product page anew.</summary>
    public void BuyPack() =>
        Social.Graph(
            $"?id={Utils.EscapeURL(IAPSettings.Instance.FacebookProductUrl)}&scrape=true&method=post",
            HttpMethod.Post,
            APICallback
        );
}
