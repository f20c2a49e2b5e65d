namespace tovo.Marches;

/// <summary>One straight, timed piece of a path, in the map's own space.</summary>
public sealed class PathSegment(Vector3 start, float from, Vector3 end, float until)
{
    public float startTime { get; set; } = from;
    public float endTime { get; set; } = until;
    public Vector3 startPosition { get; set; } = start;
    public Vector3 endPosition { get; set; } = end;

    /// <summary>The heading in degrees.</summary>
    public int Orientation { get; set; }

    public float TotalTime => endTime - startTime;
    public float TotalDistance => Vector3.Distance(startPosition, endPosition);
    public bool IsWait => startPosition == endPosition;

    /// <summary>Works out the heading. A wait keeps the one it has.</summary>
    public PathSegment Init()
    {
        if (!IsWait)
            Orientation = TOVO_Utils.GetDirectionXZ(startPosition, endPosition);
        return this;
    }

    public Vector3 GetPositionAt(float time) =>
        time <= 0 ? startPosition
        : time >= endTime ? endPosition
        : Vector3.Lerp(startPosition, endPosition, Math.Clamp((time - startTime) / TotalTime, 0, 1));
}
