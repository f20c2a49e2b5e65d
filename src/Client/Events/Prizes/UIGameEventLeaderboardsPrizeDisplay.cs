/*
 * Reads a gift from "giftType", where the base row reads "type"; a gift that is not found leaves
 * the row unfilled.
 */
namespace tovo.Events;

/// <summary>A prize inside a <see cref="UIGameEventRewardDisplay"/>.</summary>
public sealed class UIGameEventLeaderboardsPrizeDisplay : UIGameEventPrizeListing
{
    public static UIGameEventPrizeListing Template() => Node.With<UIGameEventLeaderboardsPrizeDisplay>();

    public override void SetGift(JsonNode? prize)
    {
        if (FindGift(prize.Int("giftType")) is not { } gift)
            return;
        // For gold the amount goes into the name in place of {AMOUNT} and the multiplier reads x1;
        // other gifts show the amount as the multiplier.
        if (gift.Type == AllianceGiftItem.EventGoldType)
            SetCounted(gift.Name.Replace("{AMOUNT}", Utils.FormatNumber(prize.Long("amount"))), "1", gift.Icon);
        else
            SetCounted(gift.Name, prize.Text("amount"), gift.Icon);
    }
}
