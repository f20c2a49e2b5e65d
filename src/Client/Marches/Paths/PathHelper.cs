namespace tovo.Marches;

/// <summary>A timed path of straight pieces, with the clock that says where on it a walker is.</summary>
public partial class PathHelper
{
    private bool canUpdatePosition = true;
    private float crtTime;

    /// <summary>The straight pieces, in time order.</summary>
    public List<PathSegment> segments { get; } = [];

    /// <summary>The same bent round obstacles. The clock runs on these whenever there are any.</summary>
    public List<PathSegment> generatedSegments { get; } = [];

    /// <summary>-1 for none.</summary>
    public int CurrentSegmentIndex { get; private set; } = -1;
    public Vector3 CurrentPosition { get; private set; }

    public virtual float CrtTime
    {
        get => crtTime;
        set
        {
            crtTime = value;
            if (canUpdatePosition)
                SetCurrentSegment();
        }
    }

    public float EndTime => segments is [.., var last] ? last.endTime : 0;
    public Vector3 TargetPosition => segments is [.., var last] ? last.endPosition : Vector3.Zero;

    public PathSegment? CurrentSegment =>
        CurrentSegmentIndex < 0 ? null
        : CurrentSegmentIndex < generatedSegments.Count ? generatedSegments[CurrentSegmentIndex]
        : CurrentSegmentIndex < segments.Count ? segments[CurrentSegmentIndex]
        : null;

    protected List<PathSegment> ActiveSegments => generatedSegments.Count > 0 ? generatedSegments : segments;

    public virtual void Init()
    {
        foreach (var segment in segments)
            segment.Init();
        SetCurrentSegment();
        Update(0);
    }

    public virtual void Update(float dt)
    {
        CrtTime += dt;
        if (CurrentSegment is { } segment)
            CurrentPosition = segment.GetPositionAt(crtTime);
    }

    /// <summary>Has the last piece pass through a place at a time.</summary>
    public virtual void AddTargetInPath(Vector3 target, float time) => Split(target, time);

    /// <summary>Picks the piece that runs at the clock's time; after the end, the last one.</summary>
    public void SetCurrentSegment()
    {
        var (pieces, index) = (ActiveSegments, 0);
        while (index < pieces.Count && pieces[index].endTime <= CrtTime)
            index++;
        CurrentSegmentIndex = Math.Min(index, pieces.Count - 1);
        canUpdatePosition = true;
    }

    /// <summary>Holds the position while the clock runs on, until a piece is picked again.</summary>
    public void StopPositionUpdate() => (canUpdatePosition, CurrentSegmentIndex) = (false, -1);

    public void UpdateEndPosition(Vector3 pos, float time)
    {
        if (segments is [.., var last])
            (last.endPosition, last.endTime) = (pos, time);
    }

    /// <summary>The corners of the path from a piece on.</summary>
    public List<Vector3> GetPathInWorldSpace(int startIndex, Node mapParent) =>
        ActiveSegments is [.., var last]
            ?
            [
                .. ActiveSegments
                    .Skip(startIndex)
                    .Select(segment => segment.startPosition)
                    .Append(last.endPosition)
                    .Select(mapParent.LocalToWorld),
            ]
            : [];

    private bool Split(Vector3 position, float time)
    {
        if (time <= 0 || segments is not [.., var last] || last.endTime <= time)
            return false;
        segments.Insert(segments.Count - 1, new PathSegment(last.startPosition, last.startTime, position, time).Init());
        (last.startPosition, last.startTime) = (position, time);
        last.Init();
        return true;
    }
}
