namespace tovo.Store;

/// <summary>Makes the button on its node buy one pack.</summary>
public sealed class UIStorePackBuyButton : Component
{
    public void Set(IAPStoreProduct product) =>
        Node.Require<Button>().Clicked.Set(() => GameManager.Instance.BuyPackage(product));
}
