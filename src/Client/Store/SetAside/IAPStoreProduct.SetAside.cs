namespace tovo.Store;

// What nothing calls now.
public partial class IAPStoreProduct
{
    public int StartsIn => SecondsUntil(StartDate);
}
