namespace tovo.MapScreens;

/// <summary>The bookmark button of every tile popup.</summary>
public static class Bookmarking
{
    public static bool IsSaved(MapCacheResource? record) =>
        record != null
        && Game.Instance.Bookmarks.Exists(saved =>
            saved.Coordinates1D == KingdomsHandler.GetGridPositionAsInt(record.GridPosition)
        );

    /// <summary>Not twice, and not in the arena.</summary>
    public static bool IsOffered(MapCacheResource record) => !TappedTile.InArena && !IsSaved(record);

    /// <summary>Opens the editor for a new bookmark, or offers more slots when all are taken.</summary>
    public static void Offer(MapCacheResource? record, Bookmark.AvatarType avatar = Bookmark.AvatarType.Favourite)
    {
        if (record == null)
            return;
        var (game, modals) = (Game.Instance, GameManager.Instance.uiModals);
        if (game.Bookmarks.Count < game.BookmarksCapacity)
        {
            modals.bookmarksModal.SetBookmarkModal(record.GridPosition, "", (int)avatar, slot: 0, isEditMode: false);
            return;
        }
        UIGeneralModalWithConfirmation.AskTerms(
            "BookmarkWindowTitle",
            "NoBookmarkItemAvailableInformation",
            ShowSlotItems,
            replacing: true
        );
    }

    /// <summary>Proposes a friend's mark in the player's own kingdom, and an enemy's abroad.</summary>
    public static void OfferByKingdom(MapCacheResource? record, bool isOwn = false) =>
        Offer(
            record,
            isOwn || (record != null && TappedTile.IsInMyKingdom(record.GridPosition))
                ? Bookmark.AvatarType.Friend
                : Bookmark.AvatarType.Enemy
        );

    public static void ShowSlotItems() =>
        GameManager.Instance.uiScripts.uiResourcesItemsAmountSpecific.ShowItemsAmountBookmarks();

    public static string IconOf(Bookmark.AvatarType avatar) => $"icon_{avatar}".ToLowerInvariant();

    public static string FrameOf(Bookmark.AvatarType avatar) =>
        avatar switch
        {
            Bookmark.AvatarType.Favourite => "frame_7",
            Bookmark.AvatarType.Friend => "frame_6",
            Bookmark.AvatarType.Enemy => "frame_5",
            _ => "slot_plain",
        };
}
