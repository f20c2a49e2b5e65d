namespace tovo.Marches;

// What nothing calls now.
public sealed partial class PathfindingManager
{
    /// <summary>Whether a circle in the world overlaps an obstacle.</summary>
    public bool IsInCollision(Vector3 centre, float radius) =>
        activeObstacles.Exists(tile =>
            TOVO_Utils.CircleCircleCollision(centre, radius, tile.Node.Position, tile.CollisionHelper.Radius)
        );
}
