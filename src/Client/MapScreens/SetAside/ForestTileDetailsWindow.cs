/*
 * Shows a forest tile and lets the castle teleport there. Build hands the page a shield warning,
 * which UpdateVisuals switches on or off while it fills the labels. The teleport and its count use
 * the main game's type, whatever mode is running.
 */
namespace tovo.MapScreens;

/// <summary>The older popup of a tile in the war zone's forest, where no peace shield holds.</summary>
public sealed class ForestTileDetailsWindow : GroundTileWindow
{
    private Node activeShieldWarning = null!;

    public override void UpdateVisuals()
    {
        // Without a tapped tile the last record stays in use.
        if (TappedTile.Tile is { } tile)
            cacheResource = tile.CacheResource;
        // Set before the early return, so that a missing record locks the button.
        teleportButton.Interactable = cacheResource != null && TappedTile.CanHoldACastle(cacheResource.GridPosition);
        if (cacheResource is not { GridPosition: var position })
            return;
        // A peace shield with less than 1 left no longer brings up the warning.
        activeShieldWarning.SetActive(
            Game.Instance.ActiveBoosts.Exists(boost => boost is { IsPeaceShield: true, TimeLeft: >= 1 })
        );
        kingdomLabel.Text = TileWidgets.Line("Kingdom", KingdomsHandler.GetDisplayKingdomName(position));
        coordinatesLabel.Text = TileWidgets.Line(
            "KingdomCoord",
            KingdomsHandler.GetDisplayCoordinatesWithKingdomString(position)
        );
        numberOfTeleportsLabel.Text = TileWidgets.Line(
            "NumberOfTeleportsAvailable",
            $"{TeleportCount(GameType.MainGame)}"
        );
    }

    public override void StartTeleport() => MilitaryManager.StartTeleport(GameType.MainGame, Position);

    protected override Node Build() =>
        Page(
            Theme.Title("TileForest"),
            TileWidgets.Scene(out _, "map_forest_1"),
            tools: [],
            activeShieldWarning = TileWidgets.Warning("peaceShield", Theme.Body("TileForestEndsShield"))
        );
}
