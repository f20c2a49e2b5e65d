/*
 * Counts GoogleIOS and GoogleKoreea, and no other store value, as Google Play.
 */
namespace tovo.Store;

public static class StoresExtensions
{
    public static bool IsGooglePlay(this IAPStoreManager.Stores store) =>
        store is IAPStoreManager.Stores.GoogleIOS or IAPStoreManager.Stores.GoogleKoreea;
}
