namespace Zund.LocalServer.Items;

/// <param name="Items">Counts by item id.</param>
public sealed record Awarded(IReadOnlyDictionary<int, int> Items, long Gold);

public static class Awards
{
    /// <summary>Gives what the player has not asked for, such as a prize or a refund, and announces it.</summary>
    public static void Award(this Player player, IReadOnlyDictionary<int, int> items, long gold = 0)
    {
        player.Get<Inventory>().Give(items);
        player.Wallet.AddGold(gold);
        player.Raise(new Awarded(items, gold));
    }

    public static void Award(this Player player, int itemId, int amount = 1) =>
        player.Award(new Dictionary<int, int> { [itemId] = amount });
}
