/*
 * Gives access to the bookmarks window's node through the Window helper.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node uiBookmarksWindow => Window<UIBookmarksWindow>();
}
