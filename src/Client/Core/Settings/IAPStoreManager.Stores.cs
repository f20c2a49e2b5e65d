namespace tovo.Store;

public partial class IAPStoreManager
{
    public enum Stores
    {
        /// <summary>Google Play.</summary>
        GoogleIOS,
        OneStore,
        NAVER,

        /// <summary>Google Play in Korea.</summary>
        GoogleKoreea,
    }
}
