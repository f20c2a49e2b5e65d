namespace tovo.Map;

// Each tile answers for the two fog squares below it, so that every square of the map belongs to exactly one tile.
public sealed partial class WorldTile
{
    private TileFogMask bottomLeftFogOfWarMask = null!;
    private TileFogMask bottomRightFogOfWarMask = null!;

    public Vector2 GetBottomLeftFogSquarePosition => gridPosition - Vector2.One;
    public Vector2 GetBottomRightFogSquarePosition => gridPosition - Vector2.UnitY;
    public bool IsVisible => !MapHelper.UseFogOfWar || bottomLeftFogOfWarMask.IsOpen || bottomRightFogOfWarMask.IsOpen;

    /// <summary>Whether none of the tile's fog is left, not even for as long as it takes to lift.</summary>
    internal bool IsCleared => bottomLeftFogOfWarMask.IsWide && bottomRightFogOfWarMask.IsWide;

    public void UpdateFogCellInfo()
    {
        bottomLeftFogOfWarMask.Square = FogSquareInfo.At(GetBottomLeftFogSquarePosition);
        bottomRightFogOfWarMask.Square = FogSquareInfo.At(GetBottomRightFogSquarePosition);
    }

    public void UpdateFogOfWar(bool revealedByMarch)
    {
        if (!MapHelper.UseFogOfWar)
            return;
        bottomLeftFogOfWarMask.Follow(revealedByMarch);
        bottomRightFogOfWarMask.Follow(revealedByMarch);
        setTileCollider(_type);
    }

    public void CheckAndUpdateFogOfWar(int zoneId, bool revealedByMarch)
    {
        if (zoneId != bottomLeftFogOfWarMask.Square.CellId && zoneId != bottomRightFogOfWarMask.Square.CellId)
            return;
        var wasVisible = IsVisible;
        UpdateFogOfWar(revealedByMarch);
        if (!wasVisible && IsVisible && CacheResource is { } record)
            UpdateTile(record);
    }

    private void CloseMasks()
    {
        bottomLeftFogOfWarMask.Close();
        bottomRightFogOfWarMask.Close();
    }
}
