using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.Items;

/// <summary>What the shops may sell: only what is of use to those who lead, and can still do something for the buyer.</summary>
public static class Shelves
{
    public static bool HasUseFor(this World world, ItemDefinition item) =>
        item.IsOfUseTo(LordRules.LeadersOf(world.Loop.Config));

    public static bool HasUseFor(this Player player, ItemDefinition item) =>
        player.World.HasUseFor(item) && player.Uselessness(item) is null;

    /// <summary>The price of so many, in the shop's own money. Refuses what it does not sell.</summary>
    /// <param name="price">The item's price in that shop.</param>
    public static long PriceOf(this World world, ItemDefinition item, int? price, int amount) =>
        price is { } each && world.HasUseFor(item) ? (long)each * amount : throw Refuse("ServerItemNotForSale");

    /// <summary>Before a sale, and before the first use of an order: its own items may bring the last that there is to gain.</summary>
    public static void RequireUseFor(this Player player, ItemDefinition item)
    {
        if (player.World.HasUseFor(item) && player.Uselessness(item) is { } reason)
            throw Refuse(reason);
    }

    private static string? Uselessness(this Player player, ItemDefinition item) =>
        player
            .World.Loop.Registry.ItemEffects.GetValueOrDefault((item.Category, item.ArenaItem))
            ?.Useless?.Invoke(player);
}
