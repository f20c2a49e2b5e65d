/*
 * Saves and deletes bookmarks through the two routes as a client would, then reads the places the
 * player holds to see what was really kept. xUnit builds a new instance for each test, so every
 * test starts with its own game and Dispose closes it. Saved renders places as "slot name", which
 * lets one comparison cover slot, name and order.
 */
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Tests;

public sealed class BookmarkTests : IDisposable
{
    private const string Save = "city.bookmarkHandler.save";
    private const string Delete = "city.bookmarkHandler.delete";

    private readonly TestGame _game = new();

    private List<string> Saved =>
        _game.With(player =>
            player.Get<MapScreens.SavedPlaces>().All.Select(place => $"{place.Slot} {place.Name}").ToList()
        );

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Only_a_new_bookmark_is_told_its_slot_and_needs_a_free_one()
    {
        _game.With(player => player.Get<BookmarkSlots>().Capacity = 2);
        Assert.Equal(1, (int)_game.Ask(Save, Place("Mill"))["slot"]!);
        Assert.Equal(2, (int)_game.Ask(Save, Place("Ford"))["slot"]!);
        Assert.Equal("ServerBookmarksFull", _game.Refused(Save, Place("Moor")));
        // With both slots taken, a save that names slot 1 still succeeds, because it overwrites in
        // place, and its reply carries no slot.
        Assert.Null(_game.Ask(Save, Place("Old mill", slot: 1))["slot"]);

        _game.Ask(Delete, new { slot = 2 });
        Assert.Equal("ServerNoSuchBookmark", _game.Refused(Delete, new { slot = 2 }));
        // Slot 2 was freed by the delete, so it is given out again.
        Assert.Equal(2, (int)_game.Ask(Save, Place("Moor"))["slot"]!);
        Assert.Equal(["1 Old mill", "2 Moor"], Saved);
    }

    [Fact]
    public void What_is_malformed_changes_nothing()
    {
        _game.Ask(Save, Place("Mill"));
        object[] bad =
        [
            Place("ab ", slot: 1),
            Place("thirteen chars"),
            Place("a\nb"),
            Place("Ford", avatar: 4),
            Place("Ford", coordinate: -1),
            Place("Ford", coordinate: Tile.WorldSide * Tile.WorldSide),
            Place("Ford", slot: 7),
        ];
        Assert.All(bad, body => _game.Refused(Save, body));
        // Slot 1 is filled for the human but not for Aldric, so both requests are refused and Mill
        // survives.
        Assert.Throws<Refusal>(() => _game.Lord("Aldric").Asks(Delete, new { slot = 1 }));
        Assert.Throws<Refusal>(() => _game.Lord("Aldric").Asks(Save, Place("Mine now", slot: 1)));
        Assert.Equal(["1 Mill"], Saved);
    }

    private static object Place(string name, int? slot = null, int avatar = 1, int coordinate = 5000) =>
        new
        {
            name,
            slot,
            avatar,
            coordinate,
        };
}
