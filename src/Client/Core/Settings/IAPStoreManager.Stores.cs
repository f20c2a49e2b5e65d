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
