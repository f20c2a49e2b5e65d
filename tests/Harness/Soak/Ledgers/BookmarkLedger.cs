/*
 * Compares the saved places on the map and the number of slots for them. Both sides pass their
 * places through Entry, which keeps the wording equal.
 */
using Zund.LocalServer.Items;
using Zund.LocalServer.MapScreens;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class BookmarkLedger : Ledger
{
    /// <summary>
    /// The constructor throws if two bookmarks share a slot, so a doubled slot fails loudly instead
    /// of hiding one.
    /// </summary>
    public override Entries OfClient() =>
        new(Client.Bookmarks.Select(mark => Entry(mark.Slot, (int)mark.Avatar, mark.Name, mark.Coordinates1D)))
        {
            ["bookmark slots"] = $"{Client.BookmarksCapacity}",
        };

    public override Entries OfServer(Player player) =>
        new(
            player.Get<SavedPlaces>().All.Select(place => Entry(place.Slot, place.Avatar, place.Name, place.Coordinate))
        )
        {
            ["bookmark slots"] = $"{player.Get<BookmarkSlots>().Capacity}",
        };

    /// <summary>
    /// The slot alone is the key, so a renamed or moved bookmark shows as one changed value.
    /// </summary>
    private static KeyValuePair<string, string> Entry(int slot, int avatar, string name, int tile) =>
        new($"bookmark {slot}", $"{name} of kind {avatar} at {tile}");
}
