/*
 * Offers to move the castle to the tapped tile. OnShow reads the tile once through UpdateVisuals,
 * then hands KeepUpToDate a refresh that repeats only SetVisuals for the stored record, so the
 * count, the hint and the button can change while the tile stays the same.
 */
namespace tovo.MapScreens;

/// <summary>A tile that the castle might move to.</summary>
[NamedScreen(Constants.MODAL_MAP_TELEPORT)]
public sealed partial class UIModalTeleport : SimpleTweenScreen
{
    private MapCacheResource? _cacheResource;
    private Vector2 _position;

    public void UpdateVisuals()
    {
        if (TappedTile.Tile is not { } tile)
            return;
        (_cacheResource, _position) = (tile.CacheResource, tile.GetGridPosition);
        // Locked first, so that it stays locked when the tile has no record. Otherwise SetVisuals
        // decides anew.
        _teleportButton.Interactable = false;
        if (_cacheResource == null)
            return;
        _bookmarkButton.SetActive(Bookmarking.IsOffered(_cacheResource));
        _bonusLabel.Text = tile.LandmarkAreaID is { } area ? UILandmarkTileModal.GetLandmarkTileBonus(area) : "";
        _bonusHolder.SetActive(_bonusLabel.Text != "");
        SetVisuals(_cacheResource.GridPosition);
    }

    protected override void OnShow()
    {
        UpdateVisuals();
        KeepUpToDate(() =>
        {
            if (_cacheResource != null)
                SetVisuals(_cacheResource.GridPosition);
        });
    }

    private void SetVisuals(Vector2 position)
    {
        // Adds up amounts, not stacks: stacks of 2 and 3 show as 5. Random teleports don't count.
        // The sum is only shown and doesn't lock the button.
        var teleports = Game
            .Instance.Items.GetMyItems(ItemsHandler.ItemCategory.Other)
            .OfType<ItemTeleport>()
            .Where(teleport => teleport.TeleportType != ItemTeleport.Type.Random)
            .Sum(teleport => teleport.Amount);
        var shown = KingdomsHandler.GetDisplayGridPosition(position);
        _frontLabel.Text = KingdomsHandler.GetDisplayKingdomName(position);
        _coordsLabel.Text = $"X:{shown.X} Y:{shown.Y}";
        _teleportsLeftLabel.Text = Localization.Fact("NumberOfTeleportsAvailable", teleports);
        _teleportButton.Interactable =
            TappedTile.CanHoldACastle(position) && !MapController.Instance.IsNearMiniWonder(position);
        // The locked button comes first, so the question of reach is asked only for ground that
        // can hold the castle.
        _hint.Term =
            !_teleportButton.Interactable ? "TileNoTeleportHint"
            : MilitaryManager.TeleportsReach(position) ? "TileTeleportHint"
            : MilitaryManager.KingdomOutOfReach;
    }

    private void OnTeleportButton()
    {
        MilitaryManager.StartTeleport(GameManager.gameType, _position);
        Close();
    }

    private void OnBookmarkButton()
    {
        Bookmarking.Offer(_cacheResource);
        Close();
    }
}
