/*
 * Reads one bookmark's fields from JSON once, at construction, and ToBookmark copies them into a
 * new, editable Bookmark.
 */
namespace tovo.MapScreens;

/// <summary>A bookmark as the server sends it.</summary>
public class BookmarkFormatter(JsonNode? json)
{
    public int Slot { get; } = json.Int("slot");
    public Bookmark.AvatarType Avatar { get; } = (Bookmark.AvatarType)json.Int("avatar");
    public int Coordinates1D { get; } = json.Int("coordinate");
    public string Name { get; } = json.Text("name");

    public Bookmark ToBookmark() => new(Avatar, Coordinates1D, Name, Slot);
}
