/*
 * Saves, edits and deletes a player's bookmarks, each known by a slot number. Both routes change
 * the one list in SavedPlaces. An edit is a removal followed by an addition, so the edited
 * bookmark moves to the end of the list but keeps its slot.
 */
using Zund.LocalServer.Items;

namespace Zund.LocalServer.MapScreens;

public sealed class BookmarksArea : Area
{
    private const int ShortestName = 3;
    private const int LongestName = 12;
    private const int LastAvatar = 3;

    public override void Register(Registry on)
    {
        on.Route("city.bookmarkHandler.save", Save);
        on.Route("city.bookmarkHandler.delete", request => Remove(request.Player, request.Int("slot")));
    }

    public override void DescribePostInit(Player player, JsonObject state) =>
        state["bookmarks"] = Wire.ToJson(player.Get<SavedPlaces>().All);

    // The client tells a new bookmark from an edited one by the slot in the reply.
    private static object Save(Request request)
    {
        var (player, edited, name) = (request.Player, request.OptionalInt("slot"), request.Text("name", LongestName));
        var (avatar, tile) = (
            request.Int("avatar", max: LastAvatar),
            request.Int("coordinate", max: Tile.WorldSide * Tile.WorldSide - 1)
        );
        var places = player.Get<SavedPlaces>().All;
        // The trimmed length counts, though the name is stored as sent. Control characters are
        // refused with the same message.
        Require(name.Trim().Length >= ShortestName && !name.Any(char.IsControl), "ServerBookmarkNameTooShort");
        if (edited is { } old)
            Remove(player, old);
        else
            Require(places.Count < player.Get<BookmarkSlots>().Capacity, "ServerBookmarksFull");

        // Takes the lowest free slot: with 1 and 3 in use, the candidates 1 to 3 leave 2. One
        // candidate more than there are bookmarks means that one is always free.
        var slot = edited ?? Enumerable.Range(1, places.Count + 1).Except(places.Select(place => place.Slot)).First();
        places.Add(new(slot, avatar, name, tile));
        return new { slot = edited == null ? slot : (int?)null };
    }

    private static void Remove(Player player, int slot) =>
        Require(player.Get<SavedPlaces>().All.RemoveAll(place => place.Slot == slot) > 0, "ServerNoSuchBookmark");
}
