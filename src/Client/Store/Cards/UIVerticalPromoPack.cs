/*
 * Fills the tall promotion card and decides between its countdown and its count of remaining
 * packs. The product gives a first answer on whether to show the count, and the loaded config
 * replaces it. A lifetime limit also removes the countdown, in StartTimer or in ShowConfig.
 */
using static tovo.Store.PromoPackConfig;

namespace tovo.Store;

/// <summary>The tall card of the Promos and Daily Deals tabs.</summary>
public sealed partial class UIVerticalPromoPack : PromoCard
{
    private Label _subtitle = null!;
    private Image _background = null!;
    private bool _showsRemainingPacks;

    public override void Set(IAPStoreProductAssetBundle product)
    {
        // Set before the base runs, because ShowAvailability reads it.
        _showsRemainingPacks = product.ShowsPacksLeft();
        base.Set(product);
    }

    public override void StartTimer()
    {
        base.StartTimer();
        if (config?.limitType == LimitType.Lifetime)
            HideCountdown();
    }

    protected override void ShowAvailability(bool isAvailable)
    {
        base.ShowAvailability(isAvailable);
        _remainingPacks.SetActive(isAvailable && _showsRemainingPacks);
    }

    protected override void ShowStyle(RarityStyle style)
    {
        (_background.SpriteName, _headerBackground.SpriteName) = (style.Holder, style.VerticalHeader);
        _timeLeft.Color = _remainingPacks.Color = style.Text;
    }

    protected override void ShowGoldLines(IAPStoreProduct product) =>
        (_title.Text, _description.Text) = (product.GoldReceived(), product.GoldValue());

    /// <summary>
    /// Leaves out the base call, which would write the pack's title and description over the gold
    /// lines in _title and _description.
    /// </summary>
    protected override void ShowConfig(PromoPackConfig shown)
    {
        _subtitle.Text = shown.Title;
        // A daily limit shows the ribbon even without showOneTimeOnly and replaces its term. Set
        // writes the product's own term again before each ShowConfig that it leads to, so the
        // daily text does not linger on the next pack.
        _ribbon.SetActive(shown.showOneTimeOnly || shown.limitType == LimitType.Daily);
        if (shown.limitType == LimitType.Daily)
            _ribbonLabel.Term = "OncePerDayPromoText";
        _remainingPacks.SetActive(_showsRemainingPacks = shown.showLimit);
        if (!shown.showLimit)
            return;
        _remainingPacks.Text = shown.LimitText;
        if (shown.limitType == LimitType.Lifetime)
            HideCountdown();
    }

    private void HideCountdown()
    {
        RunCountdown(false);
        _timeLeft.SetActive(false);
    }
}
