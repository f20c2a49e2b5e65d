namespace tovo.Store;

/// <summary>What every card of the pack store has: a pack, its price, a buy button, and perhaps a countdown and artwork.</summary>
public abstract class PackCard<TPack> : View
    where TPack : IAPStoreProduct
{
    protected Label _price = null!;
    protected Button _buyButton = null!;
    protected TPack? _currentProduct;

    private IDisposable? _artworkRequest;
    private string? _language;
    private bool _counts;

    protected int PackId => ConvertJson.ToInt32(_currentProduct!.ProductBackEndId);

    /// <summary>Cards are reused, and filled again whenever the player's packs are rebuilt.</summary>
    public abstract void Set(TPack product);

    /// <summary>One step of the countdown.</summary>
    public virtual void StartTimer() { }

    public void SetAlpha(float alpha)
    {
        Node.KillTweens();
        this.Opacity(alpha);
    }

    protected override void OnEnabled() => RunCountdown(_counts);

    protected override void OnDisabled() => CancelInvoke(StartTimer);

    protected override void OnDestroyed() => _artworkRequest?.Dispose();

    protected Button BuyButton() =>
        _buyButton = Theme
            .Button(out _price, onClick: () => GameManager.Instance.BuyPackage(_currentProduct!))
            .Spending()
            .Named("Buy");

    /// <summary>Makes it the card's pack, even where it only renews the one shown.</summary>
    /// <returns>Whether it is another pack than before.</returns>
    protected bool Take(TPack product)
    {
        var isNew = !product.Equals(_currentProduct) || _language != Localization.Language;
        (_currentProduct, _language) = (product, Localization.Language);
        _price.Text = product.Price;
        return isNew;
    }

    /// <summary>Collects today's reward of a pack that the player holds.</summary>
    protected void CollectChest() =>
        GameManager.Instance.StartRoutine(GameManager.Instance.ICollectSubscription(PackId));

    protected void RunCountdown(bool runs)
    {
        CancelInvoke(StartTimer);
        _counts = runs;
        if (runs && Node.ActiveInHierarchy)
            Repeat(StartTimer, 0.001, 1);
    }

    /// <summary>The time left in clock form. At zero the countdown stops and the pack goes off sale.</summary>
    protected string CountDown()
    {
        var left = (float)(_currentProduct!.ExpireTime - Game.Instance.CurrentUtcTime).TotalSeconds;
        if (left <= 0)
        {
            RunCountdown(false);
            _currentProduct.IsAvailable = false;
        }
        return Utils.FormatTime(Math.Max(left, 0));
    }

    /// <summary>Artwork that an earlier fill asked for is ignored when it comes, as is a bundle without a config.</summary>
    protected void LoadArtwork(string bundleName, Action<PromoPackConfig, Sprite?> show)
    {
        _artworkRequest?.Dispose();
        _artworkRequest = PackArtwork.Load(
            bundleName,
            artwork =>
            {
                if (artwork.Config is { } config)
                    show(config, artwork.Image);
            }
        );
    }
}
