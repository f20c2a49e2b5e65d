/*
 * Lists a shop's offers and keeps them in step with the player's tokens. Init sets the shop and
 * texts, OnEnabled builds the rows and OnDisabled removes them. After a trade GameManager calls
 * ReloadItemsAfterPurchase, which either sorts and builds the rows anew or refreshes them where
 * they stand. ShopCountdown calls ShowTime until the finish date.
 */
namespace tovo.Events;

/// <summary>A token shop's offers: first those within reach, then the dear ones, then those sold out.</summary>
public sealed partial class UIShopEventWindow : ShopCountdown
{
    private readonly List<UIShopEventItemRow> itemRows = [];
    private Label windowTitle = null!;
    private Label descriptionLabel = null!;
    private Label timerLabel = null!;
    private Image eventIllustration = null!;
    private ScrollView _offers = null!;

    public int CommonTokensCount { get; private set; }
    public int RareTokensCount { get; private set; }

    private static GameManager Manager => GameManager.Instance;
    private ShopEvent currentShopEvent => shopEvent!;

    /// <summary>Call it before the window is shown.</summary>
    public void Init(ShopEvent shop)
    {
        // This changes the shop and restarts a visible countdown but builds no rows, so a window
        // already on screen would keep the former shop's offers until the next reload.
        shopEvent = shop;
        windowTitle.Text = SpecialEventHandler.GetTermTranslation("ShopEventTitle", shop.SpecialEventType);
        descriptionLabel.Text = SpecialEventHandler.GetTermTranslation("ShopEventDescription", shop.SpecialEventType);
        eventIllustration.SpriteName = $"event_shop_banner_{shop.SpecialEventType}";
        timerLabel.Term = "ShopEventClosed";
    }

    public void ReloadItemsAfterPurchase(bool force)
    {
        if (force)
            ReloadItems();
        else
            UpdateItems();
    }

    public void ReloadItems()
    {
        ClearRows();
        CountTokens();
        var (common, rare) = (CommonTokensCount, RareTokensCount);
        // False sorts before true, and the id settles ties: (false, false, 7) comes before (false,
        // true, 2), and that before (true, false, 1). TooExpensive is false for a sold-out offer,
        // so those are in order of id alone.
        var offers = currentShopEvent.ShopItems.OrderBy(offer =>
            (offer.Unavailable(), offer.TooExpensive(common, rare), offer.ID)
        );
        foreach (var offer in offers)
        {
            var row = Node.With<UIShopEventItemRow>($"Offer {offer.ID}").In(_offers.Content);
            row.Init(offer, offer.CanBePurchased(common, rare));
            itemRows.Add(row);
        }
    }

    /// <summary>The rows keep their places.</summary>
    public void UpdateItems()
    {
        if (Game.Instance.Items.GetItemTokens() == null)
        {
            ReloadItems();
            return;
        }
        // The public counts are renewed here too, although the rows read the owned amounts through
        // their own cells.
        CountTokens();
        itemRows.ForEach(row => row.UpdateAllTokens());
    }

    public void OnHowItWorksPressed()
    {
        var rules = Manager.uiScripts.uiShopEventHowItWorks;
        rules.Init(currentShopEvent);
        UIWindow.Show(rules);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // This needs the shop from Init, since currentShopEvent is used without a null check.
        ReloadItems();
        _offers.ScrollToStart();
    }

    protected override void OnDisabled() => ClearRows();

    /// <summary>
    /// The base class calls this only before FinishDate, so the remaining time is above zero. With
    /// an end at 18:00, 16:30 shows an hour and a half.
    /// </summary>
    protected override void ShowTime(ShopEvent shop, DateTime currentTime) =>
        timerLabel.Text =
            shop.StartDate > currentTime
                ? EventTexts.Countdown(shop.CountdownAt(currentTime))
                : Localization.Get("ShopEventTimeRemaining", ("TIMER", EventTexts.Time(shop.FinishDate - currentTime)));

    /// <summary>
    /// A token that is not found counts as 0, which puts offers that cost it out of reach.
    /// </summary>
    private void CountTokens() =>
        (CommonTokensCount, RareTokensCount) = (
            currentShopEvent.FindToken(TokenType.Common)?.Amount ?? 0,
            currentShopEvent.FindToken(TokenType.Rare)?.Amount ?? 0
        );

    private void ClearRows()
    {
        // The list and the nodes have to be emptied together, or UpdateItems would go on updating
        // rows whose nodes are destroyed.
        itemRows.Clear();
        _offers.Content.DestroyChildren();
    }
}
