namespace tovo.Marches;

// The forest round the middle of the start tile's kingdom slows marches. All positions here are tiles.
public sealed partial class March
{
    /// <summary>The share of its speed that a march keeps in the war zone.</summary>
    public const float forestSlowFactor = 0.125f;

    /// <summary>The seconds that a march of that many tiles a second would take.</summary>
    public static float GetMarchTotalTimePreview(Vector2 startPos, Vector2 endPos, float speed)
    {
        var (_, entry, exit) = ForestStretch(startPos, endPos);
        return Vector2.Distance(startPos, endPos) * Effort(1, entry, exit) / speed;
    }

    public static MarchTravelType IntersectsForest(Vector2 A, Vector2 B) => IntersectsForest(A, B, out _, out _);

    /// <summary>Also gives where the endless line crosses the zone's edge, from the zone's centre; zero if it does not.</summary>
    public static MarchTravelType IntersectsForest(Vector2 A, Vector2 B, out Vector2 p1, out Vector2 p2)
    {
        p1 = p2 = Vector2.Zero;
        var radius = Game.Instance.WarZoneRadius;
        if (radius == 0 || GameManager.gameType != GameType.MainGame)
            return MarchTravelType.Default;
        var (a, b) = (A - ForestCentre(A), B - ForestCentre(A));
        var crosses = GetZeroForestIntersectionPoints(a, b, radius, out p1, out p2);
        return (a.Length() < radius, b.Length() < radius) switch
        {
            (true, true) => MarchTravelType.AllSlow,
            (true, false) => MarchTravelType.StartsSlow,
            (false, true) => MarchTravelType.EndsSlow,
            _ when crosses && IsPointOnSegment(a, b, (p1 + p2) / 2) => MarchTravelType.SlowedMiddle,
            _ => MarchTravelType.Default,
        };
    }

    public static bool IsPointOnSegment(Vector2 A, Vector2 B, Vector2 X) =>
        Math.Abs(Vector2.Distance(X, A) + Vector2.Distance(X, B) - Vector2.Distance(A, B)) <= 0.001f;

    private static Vector2 ForestCentre(Vector2 tile) =>
        WarZone.GetCenterGridCoordinates(KingdomsHandler.GetRealKingdomId(tile));

    /// <summary>For a circle round the origin. A line that only touches it does not cross it.</summary>
    private static bool GetZeroForestIntersectionPoints(
        Vector2 a,
        Vector2 b,
        double radius,
        out Vector2 p1,
        out Vector2 p2
    )
    {
        p1 = p2 = Vector2.Zero;
        var (dx, dy) = ((double)b.X - a.X, (double)b.Y - a.Y);
        var (lengthSquared, cross) = (dx * dx + dy * dy, (double)a.X * b.Y - (double)b.X * a.Y);
        var discriminant = lengthSquared * radius * radius - cross * cross;
        if (discriminant <= 0)
            return false;
        var middle = new Vector2((float)(cross * dy / lengthSquared), (float)(-cross * dx / lengthSquared));
        var halfChord = (b - a) * (float)((dy < 0 ? -1 : 1) * Math.Sqrt(discriminant) / lengthSquared);
        (p1, p2) = (middle + halfChord, middle - halfChord);
        return true;
    }

    /// <summary>Between which shares of the way the march is in the zone.</summary>
    private static (MarchTravelType Type, float Entry, float Exit) ForestStretch(Vector2 start, Vector2 finish)
    {
        var type = IntersectsForest(start, finish, out var p1, out var p2);
        if (type is MarchTravelType.Default or MarchTravelType.AllSlow)
            return (type, 0, type == MarchTravelType.AllSlow ? 1 : 0);
        var (from, way) = (start - ForestCentre(start), finish - start);
        var shares = new Vector2(Vector2.Dot(p1 - from, way), Vector2.Dot(p2 - from, way)) / way.LengthSquared();
        return (type, Math.Max(0, Math.Min(shares.X, shares.Y)), Math.Min(1, Math.Max(shares.X, shares.Y)));
    }

    /// <summary>The time to a share of the way, where the whole way over open land would take 1.</summary>
    private static float Effort(float share, float entry, float exit) =>
        share + Math.Max(0, Math.Min(share, exit) - entry) * (1 / forestSlowFactor - 1);
}
