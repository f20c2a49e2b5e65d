namespace Zund.LocalServer.Items;

/// <summary>How many map bookmarks a player may keep.</summary>
public sealed class BookmarkSlots
{
    public const int Most = 50;

    public int Capacity { get; set; } = 10;
}
