namespace tovo.Store;

// The marks on the tabs, which the HUD's gold button sums up.
public sealed partial class UIStorePacks
{
    private static readonly Tab[] CountingTabs = [Tab.Resources, Tab.Subscriptions, Tab.DailyDeals, Tab.GoldPacks];

    /// <summary>What the player can collect in the store today.</summary>
    public static int WaitingGifts => WaitingSubscriptions.Count() + DailyGifts;

    private static IEnumerable<Subscription> WaitingSubscriptions =>
        Game.Instance.PlayerSubscriptions.Values.Where(held => !held.IsCollected);

    private static int DailyGifts => Game.Instance.isDailyBonusAvailable ? 1 : 0;

    /// <summary>Works the marks out anew, also while the window is closed.</summary>
    public bool AnyActiveNotifications()
    {
        PreparePackData();
        CheckForNotificationBubbles();
        return _tabButtons.Values.Any(button => button.HasNotification);
    }

    public int NotificationCount() => _tabButtons.Values.Sum(button => button.NotificationCount);

    public bool HasExclamationMark() => _tabButtons.Values.Any(button => button.HasExclamation);

    public void HideNotification(Tab tab)
    {
        Require(tab);
        if (tab is Tab.Featured or Tab.Promos or Tab.DailyDeals)
            _tabButtons[tab].ToggleNotification(false, 0, false);
    }

    public void CheckForNotificationBubbles()
    {
        foreach (var tab in CountingTabs)
            _tabButtons[tab].ToggleNotification(false, 0, false);

        MarkIfNew(Tab.Featured, "featuredPackNotification", FeaturedProduct?.ProductId);
        MarkIfNew(Tab.Promos, "promoListHash", SequenceHash(StoreSection.Promos));
        MarkIfNew(Tab.Subscriptions, "subscriptionsListHash", SequenceHash(StoreSection.Subscriptions));

        var waiting = WaitingSubscriptions.ToList();
        MarkCount(Tab.GoldPacks, StorePackData[StoreSection.GoldPacks].Count(pack => pack.PackToReplace != -1));
        MarkCount(Tab.Resources, waiting.Count(held => held.ProductOffering.Count == 1));
        MarkCount(Tab.Subscriptions, waiting.Count(held => held.ProductOffering.Count != 1));
        MarkCount(Tab.DailyDeals, DailyGifts);
    }

    private string? SequenceHash(StoreSection section) =>
        StorePackData[section] is [_, ..] packs
            ? packs
                .Aggregate(757602046, (hash, pack) => unchecked(hash * 397 + pack.GetHashCode()))
                .ToString(System.Globalization.CultureInfo.InvariantCulture)
            : null;

    /// <param name="offer">Stands for what the tab offers; null while that is nothing.</param>
    private void MarkIfNew(Tab tab, string preference, string? offer)
    {
        if (offer == null || Preferences.GetString(preference) == offer)
            return;
        Preferences.SetString(preference, offer);
        Preferences.Save();

        // What the player is looking at is no news, and only showing the tab again would clear the mark.
        if (!_views[tab].IsActiveAndEnabled)
            _tabButtons[tab].ToggleNotification(true, 0, showExclamation: tab == Tab.Promos);
    }

    private void MarkCount(Tab tab, int count)
    {
        if (count > 0)
            _tabButtons[tab].ToggleNotification(true, count, false);
    }
}
