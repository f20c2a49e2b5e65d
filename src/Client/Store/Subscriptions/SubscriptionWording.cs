/*
 * Chooses the texts and the month for offering a renewing pack. Of sorts the player into three
 * cases: never subscribed, streak lapsed, or streak still open to continue. The other two methods
 * build single lines for a month's heading and for the pack's worth.
 */
namespace tovo.Store;

/// <summary>How a renewing pack is offered, by the player's history with it.</summary>
/// <param name="Month">Of the streak, counted from 0.</param>
/// <param name="Details">Null when there is nothing to add to the price.</param>
public sealed record SubscriptionWording(bool IsNew, int Month, string Benefits, string Caption, string? Details)
{
    public static SubscriptionWording Of(IAPStoreProduct pack)
    {
        var (benefits, subscribe) = (
            Localization.Get("autoRenewableSubscription1stMonthBenefits"),
            Localization.Get("autoRenewableSubscriptionSubscribe")
        );
        // Both signs of an earlier subscription must be missing; either one alone sends the player
        // to the cases below.
        if (!pack.WasSubscribedBefore && pack.LastSubscriptionDate == default)
            return new(
                IsNew: true,
                0,
                benefits,
                subscribe,
                Localization.Get("autoRenewableSubscriptionLaterPrice", ("PRICE", pack.Price))
            );
        // StreakExtension is in seconds. With 86400 the streak can be continued for one day after
        // LastSubscriptionDate, and from that very moment on the offer starts again at month 0.
        if (Game.Instance.CurrentUtcTime >= pack.LastSubscriptionDate.AddSeconds(pack.StreakExtension))
            return new(IsNew: false, 0, benefits, subscribe, Details: null);
        // The streak goes on: with a Streak of 2, Month is 2 and the details speak of 3 months.
        return new(
            IsNew: false,
            pack.Streak,
            Localization.Get("autoRenewableSubscriptionCustomBenefits", ("PLAYER_NAME", Game.Instance.User.Name)),
            Localization.Get("autoRenewableSubscriptionReSubscribe"),
            Localization.Get("autoRenewableSubscriptionBenefitsInformation", ("MONTHS_SUBSCRIBED", pack.Streak + 1))
        );
    }

    /// <summary>
    /// Months are counted from 0 inside and from 1 on screen, so month 0 reads as 1.
    /// </summary>
    public static string MonthTitle(int month) =>
        Localization.Get("autoRenewableSubscriptionMoreTitle", ("MONTH", month + 1));

    /// <summary>
    /// The first value is the whole period's gold at the present streak: 30 days at 200 a day give
    /// 6000. The cast to long makes the multiplication run in 64 bits, so a large product does not
    /// overflow an int.
    /// </summary>
    public static string Worth(string term, IAPStoreProduct pack) =>
        Localization.Get(
            term,
            (
                "GOLD_VALUE1",
                Utils.FormatNumber(
                    pack.DaysSubscription
                        * (long)StoreProductDisplay.Grow(pack.GoldAmount, pack.GoldIncrease, pack.Streak, pack.GoldCap)
                )
            ),
            ("GOLD_VALUE2", Utils.FormatNumber(pack.GoldWorth)),
            ("DAYS", pack.DaysSubscription)
        );
}
