/*
 * Checks membership and points before it changes anything, then takes the price, hands over the
 * items and raises the event.
 */
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Alliances;

/// <summary>Sells items to the members of an alliance, for their own alliance points.</summary>
internal static class AllianceStore
{
    public const string Name = "alliance";

    public static void Sell(Player player, ItemDefinition item, int amount)
    {
        var membership = player.Get<Membership>();
        var price = player.World.PriceOf(item, item.AlliancePrice, amount);
        Require(membership.IsMember(), "ServerNoAlliance");
        Require(price <= membership.Points, "ServerNotEnoughAlliancePoints");
        // The price is at most Points here, so the cast cannot overflow and the balance stays at
        // zero or above.
        membership.Points -= (int)price;
        player.Get<Inventory>().Give(item.Id, amount);
        player.Raise(new AllianceItemsBought(item, amount));
    }
}
