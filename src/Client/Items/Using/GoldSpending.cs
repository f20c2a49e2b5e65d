namespace tovo.Items;

public static class GoldSpending
{
    private const long LargePurchase = 5000;
    private const long LargeSharePercent = 90;

    /// <summary>What every button with a price in gold does: offers the store to who has too little, and may ask.</summary>
    public static void Spend(long total, Action purchase)
    {
        if (GameManager.Instance.CheckIfEnoughGoldAvailable(total))
            Confirm(total, purchase);
    }

    /// <summary>
    /// The same for a price that may rise while the player is asked, as when a boost ends. Then nothing is bought.
    /// </summary>
    public static void Spend(Func<long> price, Action purchase)
    {
        var agreed = price();
        Spend(agreed, BuyUnlessDearer);

        void BuyUnlessDearer()
        {
            if (price() > agreed)
                UINotification.Instance.ShowFailure("ServerOfferHasChanged");
            else
                purchase();
        }
    }

    /// <summary>Runs a purchase at once, or after a question if it is large or takes nearly all the gold.</summary>
    public static void Confirm(long total, Action purchase)
    {
        if (NeedsConfirmation(total, Game.Instance.GoldAmount))
            UIGeneralModalWithConfirmation.AskTerms("Notice", "GoldSpendConfirmationPopupText", Confirmed);
        else
            purchase();

        void Confirmed()
        {
            UIModal.Instance.HideAll();
            purchase(); // which may have a question of its own
        }
    }

    public static bool NeedsConfirmation(long total, long gold) =>
        total > 0 && (total >= LargePurchase || total >= gold * LargeSharePercent / 100);
}
