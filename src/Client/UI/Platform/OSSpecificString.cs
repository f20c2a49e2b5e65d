using Stores = tovo.Store.IAPStoreManager.Stores;

namespace tovo.UI;

/// <summary>A text, usually a link, that differs by the store the build is for.</summary>
/// <param name="iOSText">For a build of its own, so that this one never picks it.</param>
public sealed record OSSpecificString(
    string defaultText,
    string GoogleText = "",
    string iOSText = "",
    string NaverText = "",
    string GoogleIOSKoreeaText = ""
)
{
    public string ActiveStoreText =>
        TextFor(IAPSettings.Instance.DeployStore) is { Length: > 0 } text ? text : defaultText;

    private string TextFor(Stores store) =>
        store switch
        {
            Stores.GoogleKoreea => GoogleIOSKoreeaText,
            Stores.NAVER => NaverText,
            Stores.GoogleIOS => GoogleText,
            _ => "",
        };
}
