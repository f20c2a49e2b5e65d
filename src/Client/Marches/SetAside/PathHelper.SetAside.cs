namespace tovo.Marches;

// What nothing calls now.
public partial class PathHelper
{
    public bool IsPathCompleted() =>
        CurrentSegmentIndex >= ActiveSegments.Count || ActiveSegments is not [.., var last] || CrtTime >= last.endTime;

    /// <summary>As <see cref="AddTargetInPath"/>, and forgets the pieces that end before that time.</summary>
    public virtual void UpdatePath(Vector3 newStartPosition, float time)
    {
        if (Split(newStartPosition, time))
            segments.RemoveRange(0, segments.FindIndex(segment => segment.endTime >= time));
    }
}
