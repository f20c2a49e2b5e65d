/*
 * Holds what popups of empty ground share: the tapped position, the teleport count and the page
 * layout. A subclass calls Page from its Build, which creates the shared labels and the teleport
 * button, and supplies UpdateVisuals and StartTeleport. OnEnabled takes the position from the tap
 * and hands UpdateVisuals to KeepUpToDate, so the controls must exist by then.
 */
namespace tovo.MapScreens;

/// <summary>An older popup of a tile without a building: where it lies, and the way to move there.</summary>
public abstract class GroundTileWindow : View
{
    protected Label kingdomLabel = null!;
    protected Label coordinatesLabel = null!;
    protected Label numberOfTeleportsLabel = null!;
    protected Button teleportButton = null!;
    protected MapCacheResource? cacheResource;

    /// <summary>Where the castle would move.</summary>
    protected Vector2 Position { get; private set; }

    /// <summary>Of the first kind of teleport that the player owns.</summary>
    protected static long TeleportCount(GameType gameType)
    {
        var items = Game.Instance.Items;
        var owned =
            gameType == GameType.BattleRoyale
                ? items.GetPlayerArenaItems(ItemsHandler.ItemCategory.Other)
                : items.GetMyItems(ItemsHandler.ItemCategory.Other);
        // Only the first teleport item in the list counts; the amounts of others are not added,
        // and without any the count is 0.
        return owned.OfType<ItemTeleport>().FirstOrDefault()?.Amount ?? 0;
    }

    public abstract void StartTeleport();

    public abstract void UpdateVisuals();

    protected override void OnEnabled()
    {
        // Keeps the former position when no tile is tapped.
        Position = MarchTarget.Tapped?.Position ?? Position;
        KeepUpToDate(UpdateVisuals);
        MetricsManagerHandler.Log_ActionKingdomView("Empty Tile", "Open Empty Tile Popup");
    }

    protected Node Page(Label title, Node picture, Node[] tools, params Node[] notes) =>
        TileWidgets.OlderPopup(
            title,
            [
                picture,
                TileWidgets.Place(Ui.Column(0, kingdomLabel = Theme.Body(), coordinatesLabel = Theme.Body()), tools),
                Theme.DarkWell(TileWidgets.Note("teleport_advanced", numberOfTeleportsLabel = Theme.Body())),
                .. notes,
                teleportButton = Theme.Button("Teleport", StartTeleport).Spending(),
            ]
        );
}
