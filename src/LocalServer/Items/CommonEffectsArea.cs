/*
 * Registers the effects of the general item categories, each working on an ItemUse whose items
 * have already been paid from the inventory. Resources and gold go to the wallet, speed-ups to a
 * timer, and chests and packs of books back into the inventory as other items. Packs are also
 * opened without a request, on log-in and before a commit.
 */
using System.Text.RegularExpressions;

namespace Zund.LocalServer.Items;

/// <summary>What resources, gold, speed-ups and chests do.</summary>
public sealed partial class CommonEffectsArea : Area
{
    /// <summary>
    /// The catalogue must hold at least one such item: First throws on an empty category, and the
    /// area could not be initialised.
    /// </summary>
    private static readonly int Book = ItemCatalogue.Of("bookOfWar").First().Id;
    private static readonly ItemDefinition[] BookPacks = [.. ItemCatalogue.Of("bookOfWarPack")];

    public override void Register(Registry on)
    {
        on.ItemEffect("resources", AddResources, several: true);
        on.ItemEffect("gold", use => use.Player.Wallet.AddGold(use.Total), several: true);
        on.ItemEffect("speedUp", SpeedUp, several: true);
        on.ItemEffect("chest", OpenChest, several: true);
        on.ItemEffect("bookOfWarPack", UnpackBooks, several: true);
    }

    // An older save may hold packs too.
    public override void LoggedIn(Player player) => BeforeCommit(player);

    /// <summary>No list shows a pack of books, so it is opened as soon as it is owned.</summary>
    public override void BeforeCommit(Player player)
    {
        var inventory = player.Get<Inventory>();
        foreach (var pack in BookPacks)
        {
            if (inventory.Count(pack.Id) is not (> 0 and var count))
                continue;
            inventory.Spend(pack.Id, count);
            // Three packs of 10 become 30 books. The product is widened to long before it is
            // multiplied, and Give caps the total.
            inventory.Give(Book, (long)pack.Amount * count);
        }
    }

    /// <summary>The timers that speed-ups work on. Further builders' timers end in their slot's number.</summary>
    [GeneratedRegex(
        @"^(?<queue>upgrade|train|research|healTroops|upgrade(Equipment|Supply)|(daily|alliance|vip)Quest)\d*$"
    )]
    private static partial Regex QueueTimer { get; }

    private static void AddResources(ItemUse use) =>
        use.Player.Wallet.Add(use.Item.ResourceType, (long)use.Item.Quantity * use.Amount);

    private static void UnpackBooks(ItemUse use) => use.Player.Get<Inventory>().Give(Book, use.Total);

    private static void SpeedUp(ItemUse use)
    {
        var kind = use.Request.Text("speedUpType");
        var queue = QueueTimer.Match(kind).Groups["queue"];
        // "upgrade2" yields the queue "upgrade". An item without a type fits any queue that the
        // pattern knows, one with a type just its own; the full name, number included, then picks
        // the timer.
        Require(queue.Success && (use.Item.Type ?? queue.Value) == queue.Value, "ServerItemCannotBeUsed");
        use.Player.Timers.SpeedUp(kind, use.TotalDuration);
    }

    private static void OpenChest(ItemUse use)
    {
        var inventory = use.Player.Get<Inventory>();
        foreach (var content in use.Item.GameItems)
            inventory.Give(content.Id, (long)content.Amount * use.Amount);
        if (use.Item.Type?.StartsWith("commanderPartsChest", StringComparison.Ordinal) != true)
            return;

        // A missing rarity on either side makes the comparison false, so such parts stay out of
        // the pool.
        var pool = ItemCatalogue.Of("commanderTalentParts").Where(part => part.Rarity <= use.Item.Rarity).ToArray();
        // The draws are independent and may repeat a part, so they are counted by id: parts 7, 9,
        // 7 become two of 7 and one of 9.
        var parts = use.Player.World.Random.GetItems(pool, (int)use.Total).CountBy(part => part.Id).ToDictionary();
        inventory.Give(parts);
        use.Reply["commanderParts"] = Wire.ToJson(
            parts.Select(part => new { id = $"{part.Key}", amount = part.Value })
        );
    }
}
