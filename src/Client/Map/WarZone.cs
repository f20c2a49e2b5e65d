namespace tovo.Map;

/// <summary>The circle of forest around the centre of every kingdom, in which marches are slowed.</summary>
public static class WarZone
{
    private const int CenterX = KingdomsHandler.KingdomWidth / 2;
    private const int CenterY = KingdomsHandler.KingdomHeight / 2;

    public static Vector2 GetCenterDisplayCoordinates() => new(CenterX, CenterY);

    public static Vector2 GetCenterGridCoordinates(int realKingdom) =>
        KingdomsHandler.GetGridPositionFromRealKingdom(CenterX, CenterY, realKingdom);

    public static bool IsTileInForest(Vector2 coords) =>
        Vector2.Distance(coords, GetCenterGridCoordinates(KingdomsHandler.GetRealKingdomId(coords)))
        < Game.Instance.WarZoneRadius;
}
