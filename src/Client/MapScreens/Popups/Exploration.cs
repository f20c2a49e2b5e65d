namespace tovo.MapScreens;

/// <summary>The ride that would lift the fog from a tile's cell.</summary>
public sealed record Exploration(Vector2 GridPos)
{
    /// <summary>Null without a tapped tile, or without a record on it.</summary>
    public static Exploration? OfTappedTile => TappedTile.Record is { } record ? new(record.GridPosition) : null;

    public int ZoneId => MapHelper.GetCellId(MapHelper.GridToCell(GridPos));
    public bool IsPossible => TappedTile.IsInMyKingdom(GridPos);
    public string Duration => TappedTile.RideTime(GridPos, March.Type.Explore);

    public void Start()
    {
        MarchManager.centerOnNextExploreMarch = true;
        UIManager.Instance.OnUserTryCreateMarch(
            () => GameManager.Instance.StartExplore(ZoneId, March.Type.Explore),
            MarchPanelWindowScript.CreateMarchType.Explore
        );
    }
}
