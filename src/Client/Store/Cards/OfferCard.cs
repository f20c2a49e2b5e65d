namespace tovo.Store;

/// <summary>A card of an offer that may run out, in time or in number.</summary>
public abstract class OfferCard<TPack> : PackCard<TPack>
    where TPack : IAPStoreProduct
{
    protected Label _title = null!;
    protected Label _description = null!;
    protected Label _timeLeft = null!;
    protected Label _remainingPacks = null!;
    protected SuperScrollListWrapper _listWrapper = null!;

    public override void StartTimer()
    {
        _timeLeft.Text = Localization.Fact("TimeLeft", CountDown());
        ShowAvailability(_currentProduct!.IsAvailable);
    }

    protected virtual void ShowAvailability(bool isAvailable)
    {
        _buyButton.SetActive(isAvailable);
        _timeLeft.SetActive(isAvailable);
    }

    /// <summary>What can differ between two offers of one pack.</summary>
    protected void ShowOffer(TPack product)
    {
        RunCountdown(product.HasTimer);
        _buyButton.SetActive(true);
        _timeLeft.SetActive(product.HasTimer);
        _remainingPacks.Hidden(!product.ShowsPacksLeft()).Text = product.PacksLeft();
    }
}
