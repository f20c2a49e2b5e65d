namespace tovo.MapScreens;

/// <summary>The ride that would lift the fog from a tile's cell.</summary>
public sealed record Exploration(Vector2 GridPos)
{
    /// <summary>Null without a tapped tile, or without a record on it.</summary>
    public static Exploration? OfTappedTile => TappedTile.Record is { } record ? new(record.GridPosition) : null;

    // What hides a tile is the fog below it, and in a cell's lowest row that is the next cell's.
    public int ZoneId
    {
        get
        {
            var below = GridPos - Vector2.UnitY;
            return FogSquareInfo.At(TappedTile.IsInMyKingdom(below) ? below : GridPos).CellId;
        }
    }
    public bool IsPossible => TappedTile.IsInMyKingdom(GridPos);
    public string Duration => TappedTile.RideTime(GridPos, March.Type.Explore);

    public void Start()
    {
        MarchManager.centerOnNextExploreMarch = true;
        UIManager.Instance.OnUserTryCreateMarch(
            () => GameManager.Instance.StartExplore(ZoneId, March.Type.Explore),
            MarchPanelWindowScript.CreateMarchType.Explore,
            new MarchTarget(GridPos)
        );
    }
}
