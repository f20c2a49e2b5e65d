/*
 * Fills the ground popup for the tapped tile and decides whether a castle may be teleported there.
 * Each UpdateVisuals starts from a hidden warning and, once a tile is found, a disabled button. It
 * then branches: setForNormalGame asks TappedTile.CanHoldACastle, while setForArenaGame asks the
 * arena's state and may show the lava warning. Build goes through Page, which creates the shared
 * controls that a refresh writes to.
 */
namespace tovo.MapScreens;

/// <summary>The older twin of <see cref="UIModalTeleport"/>.</summary>
public sealed class TerrainTileDetailsWindow : GroundTileWindow
{
    private Label titleLabel = null!;
    private Button bookmarkButton = null!;
    private UILavaWarningAlert uiLavaWarningAlert = null!;
    private Node bonusContainer = null!;
    private Label bonusLabel = null!;

    public override void UpdateVisuals()
    {
        // Only setForArenaGame shows the alert, so a warning left from an earlier tile has to be
        // hidden first.
        uiLavaWarningAlert.Init(false, LavaWarningType.None);
        if (TappedTile.Tile is not { } tile)
            return;
        cacheResource = tile.CacheResource;
        bonusContainer.SetActive(tile.LandmarkAreaID != null);
        if (tile.LandmarkAreaID is { } landmark)
            bonusLabel.Text = UILandmarkTileModal.GetLandmarkTileBonus(landmark);
        // Set before the return below, so that the button stays disabled on a tile without a
        // record.
        teleportButton.Interactable = false;
        if (cacheResource == null)
            return;

        bookmarkButton.SetActive(Bookmarking.IsOffered(cacheResource));
        titleLabel.Text = tile.localizedName == "" ? Localization.Get("TileOpenGround") : tile.localizedName;
        numberOfTeleportsLabel.Text = Localization.Fact(
            "NumberOfTeleportsAvailable",
            TeleportCount(GameManager.gameType)
        );
        if (TappedTile.InArena)
            setForArenaGame(cacheResource.GridPosition);
        else
            setForNormalGame(cacheResource.GridPosition);
    }

    public override void StartTeleport() => MilitaryManager.StartTeleport(GameManager.gameType, Position);

    public void OpenBookmarkModal() => Bookmarking.Offer(cacheResource);

    protected override Node Build() =>
        Page(
            titleLabel = Theme.Title(),
            TileWidgets.Landscape("tile_clearing"),
            tools: [bookmarkButton = TileWidgets.Bookmark(OpenBookmarkModal)],
            bonusContainer = TileWidgets.Note("icon_star", bonusLabel = Theme.Strong().Tint(Palette.Good)),
            uiLavaWarningAlert = Node.With<UILavaWarningAlert>().Hidden()
        );

    private void setForNormalGame(Vector2 position)
    {
        TileWidgets.ShowPlace(position, kingdomLabel, coordinatesLabel);
        teleportButton.Interactable = TappedTile.CanHoldACastle(position);
    }

    private void setForArenaGame(Vector2 position)
    {
        var (arena, x, y) = (ArenaHelper.Instance, position.X, position.Y);
        kingdomLabel.Text = Localization.Get("ArenaTitle");
        coordinatesLabel.Text = KingdomsHandler.GetDisplayCoordinatesString(position);
        // A tile inside the arena isn't enough: the player must still be alive there.
        teleportButton.Interactable = arena.ArenaPlayerStatus == ArenaPlayerStatus.Alive && arena.TileInsideArena(x, y);
        // Lava is tested first, so a tile that is both lava and threatened shows the lava text,
        // not a countdown.
        if (arena.TileInsideLava(x, y))
            uiLavaWarningAlert.Init(true, LavaWarningType.OccupiedByLava);
        else if (arena.TileInsideWarning(x, y))
            uiLavaWarningAlert.Init(true, LavaWarningType.ActiveWarning);
    }
}
