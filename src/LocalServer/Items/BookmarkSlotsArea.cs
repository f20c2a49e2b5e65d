/*
 * Raises the number of map bookmarks a player may keep, up to a fixed maximum. Purchases and uses
 * go through the same check of capacity plus slots against that maximum, so a player is refused at
 * the shop and not just when he uses the item. The maximum reaches the client in the
 * configuration, the player's own capacity in the initial state.
 */
using Zund.LocalServer.Alliances;

namespace Zund.LocalServer.Items;

public sealed class BookmarkSlotsArea : Area
{
    private const string Category = "bookmarkSlots";

    public override void Register(Registry on)
    {
        on.ItemEffect(Category, AddSlots, several: true);
        on.Event<ItemsBought>((player, purchase) => RequireRoomFor(player, purchase.Item));
        on.Event<AllianceItemsBought>((player, purchase) => RequireRoomFor(player, purchase.Item));
    }

    public override void Configure(JsonObject config) => config["maxBookmarkSlots"] = BookmarkSlots.Most;

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state["bookmarkCapacity"] = player.Get<BookmarkSlots>().Capacity;

    // The client adds the slots by itself, so a use is never cut down to what fits.
    private static void AddSlots(ItemUse use)
    {
        RequireRoom(use.Player, use.Total);
        use.Player.Get<BookmarkSlots>().Capacity += (int)use.Total;
    }

    /// <summary>No shop sells slots that could never be used.</summary>
    private static void RequireRoomFor(Player player, ItemDefinition bought)
    {
        // Buy gives the items before it raises ItemsBought, so the count includes them: at
        // capacity 45, five one-slot items pass (50) and a sixth is refused.
        if (bought.Category == Category)
            RequireRoom(player, player.Get<Inventory>().Count(bought.Id) * (long)bought.Amount);
    }

    private static void RequireRoom(Player player, long slots) =>
        Require(player.Get<BookmarkSlots>().Capacity + slots <= BookmarkSlots.Most, "ServerBookmarkSlotsFull");
}
