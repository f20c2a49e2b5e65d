namespace tovo.Core;

public static partial class Utils
{
    /// <summary>Where a line with a unit direction meets a plane; false when it runs along the plane.</summary>
    public static bool LinePlaneIntersection(
        out Vector3 intersection,
        Vector3 linePoint,
        Vector3 lineVec,
        Vector3 planeNormal,
        Vector3 planePoint
    )
    {
        intersection = Vector3.Zero;
        var approach = Vector3.Dot(lineVec, planeNormal);
        if (approach == 0)
            return false;
        intersection =
            linePoint + Vector3.Normalize(lineVec) * (Vector3.Dot(planePoint - linePoint, planeNormal) / approach);
        return true;
    }

    /// <summary>The grid points along a segment, one for each step on its longer axis.</summary>
    public static HashSet<Vector2> GetIntermediatePointsOnLine(Vector2 startPos, Vector2 endPos)
    {
        if (startPos == endPos)
            return [startPos];
        var (min, max, span) = (Vector2.Min(startPos, endPos), Vector2.Max(startPos, endPos), endPos - startPos);
        var points = new HashSet<Vector2>();
        if (max.X - min.X > max.Y - min.Y)
        {
            for (var x = min.X; x <= max.X; x++)
                points.Add(new(x, MathF.Floor(startPos.Y + span.Y / span.X * (x - startPos.X))));
        }
        else
        {
            for (var y = min.Y; y <= max.Y; y++)
                points.Add(new(MathF.Floor(startPos.X + span.X / span.Y * (y - startPos.Y)), y));
        }
        return points;
    }
}
