using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.Items;

/// <summary>What the shops may sell: only what is of use to those who lead.</summary>
public static class Shelves
{
    public static bool HasUseFor(this World world, ItemDefinition item) =>
        item.IsOfUseTo(LordRules.LeadersOf(world.Loop.Config));

    /// <summary>The price of so many, in the shop's own money. Refuses what it does not sell.</summary>
    /// <param name="price">The item's price in that shop.</param>
    public static long PriceOf(this World world, ItemDefinition item, int? price, int amount) =>
        price is { } each && world.HasUseFor(item) ? (long)each * amount : throw Refuse("ServerItemNotForSale");
}
