namespace tovo.Marches;

/// <summary>Leads a path round a circle on the ground, in the same time that the straight way takes.</summary>
public static class PathBend
{
    /// <summary>Degrees between the corners on the rim.</summary>
    private const int angleStep = 20;

    /// <summary>Bends the path's last piece if it crosses the circle, keeping that much clear of it.</summary>
    public static void Avoid(List<PathSegment> path, Vector3 centre, float radius, float clearance)
    {
        var (from, to) = (XZToVec2(path[^1].startPosition), XZToVec2(path[^1].endPosition));
        if (TOVO_Utils.CircleLineCollision(from, to, XZToVec2(centre), radius, out var entry, out var exit) == 0)
            return;
        if (Vector2.Distance(exit, from) < Vector2.Distance(entry, from))
            (entry, exit) = (exit, entry);
        AddSegmentsToPath(path, centre, radius + clearance, entry.ToXZSpace(), exit.ToXZSpace());
    }

    /// <summary>Follows the rim, the shorter way, to halfway between entry and exit; from there straight to the end.</summary>
    public static void AddSegmentsToPath(
        List<PathSegment> path,
        Vector3 centre,
        float radius,
        Vector3 entry,
        Vector3 exit
    )
    {
        var straight = path[^1];
        var first = TOVO_Utils.GetDirectionXZ(centre, entry);
        var difference = TOVO_Utils.GetDirectionXZ(centre, exit) - first;
        var (turn, sense) = (Math.Abs(difference), difference < 0 ? -1 : 1);
        if (turn > 180)
            (turn, sense) = (360 - turn, -sense);

        Vector3 OnRim(int degrees) => centre + Headings.Step(first + sense * degrees, radius);
        List<Vector3> corners = [straight.startPosition, OnRim(angleStep / 2)];
        for (var degrees = angleStep; degrees <= turn / 2; degrees += angleStep)
            corners.Add(OnRim(degrees));
        if (Vector3.Distance(corners[^1], OnRim(turn / 2)) > 0.001f)
            corners.Add(OnRim(turn / 2));
        corners.Add(straight.endPosition);

        path.RemoveAt(path.Count - 1);
        path.AddRange(Timed(corners, straight));
    }

    private static List<PathSegment> Timed(List<Vector3> corners, PathSegment straight)
    {
        var pieces = corners.Zip(corners.Skip(1), (start, end) => new PathSegment(start, 0, end, 0).Init()).ToList();
        var (length, time) = (pieces.Sum(piece => piece.TotalDistance), straight.startTime);
        foreach (var piece in pieces)
        {
            piece.startTime = time;
            piece.endTime = time += straight.TotalTime * piece.TotalDistance / length;
        }
        pieces[^1].endTime = straight.endTime;
        return pieces;
    }

    private static Vector2 XZToVec2(Vector3 point) => new(point.X, point.Z);
}
