/*
 * Turns server JSON and plain gold amounts into the rows that a store card lists. Items, bonuses
 * and perks each have a parser that walks its JSON node, and gold rows are built straight from
 * numbers. The class keeps no state of its own, but ParseItems writes to the shared ItemsHandler
 * tables when it is given a product id, so such a call does more than format.
 */
using System.Globalization;
using static tovo.Store.StoreProductDisplay;

namespace tovo.Store;

/// <summary>Turns the rewards of a pack or a subscription into display rows.</summary>
public static class IAPStoreProductFormatter
{
    /// <summary>
    /// The texts are formatted from the int itself, while defaultValue keeps it as a float for
    /// later growth; a float holds whole numbers exactly only up to 16,777,216.
    /// </summary>
    public static StoreProductDisplay GoldRow(int gold, string amount) =>
        new(Utils.FormatGold(gold), TypeException.Gold)
        {
            displayIcon = "gold_l",
            displayAmount = amount,
            defaultValue = gold,
            typeDisplay = Utils.FormatNumberKilo(gold),
        };

    /// <summary>Daily gold that rises with every month of the streak.</summary>
    public static StoreProductDisplay GrowingGoldRow(int gold, int increase, int cap, int streak, string amount) =>
        GoldRow(gold, amount) with
        {
            displayText = Utils.FormatGold((long)Grow(gold, increase, streak, cap)),
            monthlyIncreaseValue = increase,
            capValue = cap,
            monthlyIncreaseText = Localization.Get(
                "autoRenewableSubscriptionAdditionalGold",
                ("GOLD_VALUE", Utils.FormatNumber(increase)),
                ("GOLD_CAP", Utils.FormatNumber(cap))
            ),
        };

    /// <param name="days">How many times the items are given.</param>
    /// <param name="offeredByProductId">Marks the temporary boosts among the items as being on sale in that product.</param>
    public static List<StoreProductDisplay> ParseItems(JsonNode? items, int days = 1, string? offeredByProductId = null)
    {
        List<StoreProductDisplay> rows = [];
        // Both values carry over from pass to pass: entries with ids 7 and 8, where only the first
        // states an amount of 5, give 5 of each. A first entry without an amount counts as 0.
        var (id, amount) = ("", 0L);
        foreach (var entry in items.Elements())
        {
            // An entry leaves out what it shares with the one before it.
            (id, amount) = (entry.Text("id", id), entry.Long("amount", amount));
            // An item that the game doesn't know gets no row, but its id and amount have been
            // taken over by now, so the next entry still inherits them.
            if (Game.Instance.Items.GetItem(id) is not { } item)
                continue;
            if (offeredByProductId != null)
                MarkBoostOnSale(item, id, offeredByProductId);
            // The amount is the total over all days, so 5 a day for 30 days shows 150. An id that
            // isn't a whole number becomes -1, the same as the record's default.
            rows.Add(
                new(item.GetTitle(), TypeException.None)
                {
                    displayAmount = Utils.FormatNumber(amount * days),
                    displayIcon = item.GetIconSpriteName(),
                    id = int.TryParse(id, CultureInfo.InvariantCulture, out var number) ? number : -1,
                    typeDisplay = item.GetStoreTypeDisplay(),
                }
            );
        }
        return rows;
    }

    /// <summary>
    /// The bonus type is the member's name, converted to a number; the member's value holds the
    /// figures.
    /// </summary>
    public static List<StoreProductDisplay> ParseBonuses(JsonNode? bonuses) =>
        [.. bonuses.Members().Select(bonus => BonusRow(ConvertJson.ToInt32(bonus.Key), bonus.Value))];

    public static List<StoreProductDisplay> ParsePerks(JsonNode? perks) =>
        [.. perks.Elements().Select(perk => PerkRow(perk.AsText()))];

    /// <summary>
    /// Both tables are keyed by item id, so when two products contain the same temporary boost, the
    /// one parsed last is the one recorded.
    /// </summary>
    private static void MarkBoostOnSale(Item item, string itemId, string productId)
    {
        if (item is not ItemBoost boost || !ItemsHandler.TemporaryBoosts.Contains(boost.BoostName))
            return;
        ItemsHandler.BoostsInActiveStorePacks[itemId] = boost.BoostName;
        ItemsHandler.PromoPacksWithTempBoosts[itemId] = productId;
    }

    /// <summary>
    /// A figure that is left out becomes -1, which Grow reads as no increase or no cap. The text
    /// about the increase is composed in either case, and HasDynamicValue tells whether the row
    /// grows. The casts to long drop fractions, so an increase of 2.5 is printed as 2.
    /// </summary>
    private static StoreProductDisplay BonusRow(int type, JsonNode json)
    {
        var name = Bonuses.GetBonusLocalizedName(type);
        var (increase, cap) = (json.Float("increase", -1), json.Float("cap", -1));
        return new(name, TypeException.Bonus)
        {
            multiplierString = "%",
            id = type,
            defaultValue = json.Float("value", -1),
            monthlyIncreaseValue = increase,
            capValue = cap,
            monthlyIncreaseText = Localization.Get(
                "autoRenewableSubscriptionAdditionalBuffs",
                ("BUFF_PERCENT", Utils.FormatPercent((long)increase)),
                ("BUFF_NAME", name),
                ("BUFF_CAP_PERCENT", Utils.FormatPercent((long)cap))
            ),
        };
    }

    /// <summary>
    /// A name that is no known perk still gets a row, with its formatted text but no icon, and its
    /// id stays -1. isPerk is set either way, since it keeps StoreProductDisplay from looking the
    /// id up as an item.
    /// </summary>
    private static StoreProductDisplay PerkRow(string name)
    {
        if (!Perks.IsPerk(name))
            return new(Perks.FormatString(name), TypeException.None) { isPerk = true };
        var type = Perks.GetType(name);
        return new(
            Perks.GetPerkLocalizedName(name),
            type == Perks.Type.secondBuilder ? TypeException.SecondBuilder : TypeException.None
        )
        {
            displayIcon = Perks.GetPerkSpriteName(type),
            isPerk = true,
            id = (int)type,
        };
    }
}
