/*
 * Writes the black market's offers and refreshes, VIP's end and run of days, and the second
 * builder's perk. The client reads them from its state; the server reads its VIP and market
 * records and works the perk out from the running subscriptions.
 */
using Zund.LocalServer.Store;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

/// <summary>The black market, VIP's end and the perks. <see cref="CityLedger"/> has VIP's level and points.</summary>
internal sealed class MembershipsLedger : Ledger
{
    private const string Builder = "secondBuilder";

    public override Entries OfClient()
    {
        // Before any VIP state has come, a blank one stands in for it.
        var vip = Client.VipState.Value ?? new();
        Entries entries = new()
        {
            ["VIP's end"] = vip.IsActive ? $"{vip.ExpireDate}" : "none",
            ["VIP's days in a row"] = $"{vip.DaysInARow}",
            ["builder's perk"] = $"{Client.Perks.IsPerkAvailable(Builder)}",
            ["market refreshes"] = $"{Client.BlackMarketRefreshesCount}",
        };
        foreach (var offer in Client.BlackMarketItem)
            entries[$"market {offer.blackMarketPosition}"] = offer.Id;
        return entries;
    }

    public override Entries OfServer(Player player)
    {
        // A player without a market yet is given an empty one for this comparison.
        var (vip, market) = (player.Get<Vip>(), player.Find<BlackMarketArea.Market>() ?? new());
        // The end is written as a plain UTC date, since an offset in the text would never match
        // the client's. The perk is held if any running subscription's pack lists it; a pack
        // without perks counts as no.
        Entries entries = new()
        {
            ["VIP's end"] = vip.ExpireAt is { } end ? $"{end.UtcDateTime}" : "none",
            ["VIP's days in a row"] = $"{vip.DaysInARow}",
            ["builder's perk"] =
                $"{Subscriptions.Running(player).Any(held => held.Pack.Perks?.Contains(Builder) == true)}",
            ["market refreshes"] = $"{market.Refreshes}",
        };
        // Entries are keyed by position, so the same items in swapped places show up as a
        // difference.
        foreach (var (position, itemId) in market.Offer)
            entries[$"market {position}"] = $"{itemId}";
        return entries;
    }
}
