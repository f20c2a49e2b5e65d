/*
 * Lists the stores and tells which count as Google Play: GoogleIOS and GoogleKoreea do, OneStore
 * and NAVER don't.
 */
namespace tovo.Store;

public partial class IAPStoreManager
{
    public enum Stores
    {
        GoogleIOS,
        OneStore,
        NAVER,
        GoogleKoreea,
    }
}

public static class StoresExtensions
{
    public static bool IsGooglePlay(this IAPStoreManager.Stores store) =>
        store is IAPStoreManager.Stores.GoogleIOS or IAPStoreManager.Stores.GoogleKoreea;
}
