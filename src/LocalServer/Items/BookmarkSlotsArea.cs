namespace Zund.LocalServer.Items;

public sealed class BookmarkSlotsArea : Area
{
    public override void Register(Registry on) => on.ItemEffect("bookmarkSlots", AddSlots, several: true);

    public override void Configure(JsonObject config) => config["maxBookmarkSlots"] = BookmarkSlots.Most;

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state["bookmarkCapacity"] = player.Get<BookmarkSlots>().Capacity;

    // The client adds the slots by itself, so a use is never cut down to what fits.
    private static void AddSlots(ItemUse use)
    {
        var slots = use.Player.Get<BookmarkSlots>();
        Require(slots.Capacity + use.Total <= BookmarkSlots.Most, "ServerBookmarkSlotsFull");
        slots.Capacity += (int)use.Total;
    }
}
