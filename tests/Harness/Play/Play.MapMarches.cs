namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>Pushes a march's record, and returns what the map shows for it.</summary>
    public March? PushMarch(MapMarch march)
    {
        Push("onMap", new { refreshMarch = march.Record }).Frames(2);
        return MarchManager.Instance.GetMarchById(march.Id);
    }

    /// <summary>Taps a march's figures where they stand now.</summary>
    public Play TapMarch(March march) =>
        TapAt(MapController.Instance.MapCamera.WorldToScreen(march.CollisionHelper.Node.Position).AsVector2());

    /// <summary>The castle on a tile as a side of a fight.</summary>
    public object CastleSide(Vector2 tile, int lost = 0, int left = 5000) =>
        new
        {
            type = "castle",
            id = MapTile(tile).ID,
            initialTroopsCount = 5000,
            troopsLostCount = lost,
            troopsRemainingCount = left,
        };
}
