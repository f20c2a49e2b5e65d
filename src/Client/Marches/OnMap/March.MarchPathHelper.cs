namespace tovo.Marches;

public sealed partial class March
{
    /// <summary>The seconds for which a march stands at its origin.</summary>
    public const float startIdleTime = 1;

    /// <summary>A march's path: a wait at the origin, then one piece for each stretch that has a speed of its own.</summary>
    public sealed class MarchPathHelper : PathHelper
    {
        /// <param name="resumeAt">Where a march that is already under way stands; it jumps there after the wait.</param>
        public void ConstructPathSegments(in MarchDetails details, float totalTime, Vector3? resumeAt)
        {
            generatedSegments.Clear();
            segments.Clear();
            segments.Add(new(details.safeStartPosition, 0, details.safeStartPosition, startIdleTime));
            if (resumeAt is { } position)
                LeadTo(position, startIdleTime);
            if (details.travelType is not (MarchTravelType.Default or MarchTravelType.AllSlow))
                LeadTo(details.PointAt(details.intersectionDistancePercent), details.intersercionTimePassed);
            if (details.travelType == MarchTravelType.SlowedMiddle)
                LeadTo(
                    details.PointAt(details.secondIntersectionDistancePercent),
                    details.secondIntersectionTimePassed
                );
            LeadTo(details.safeEndPosition, totalTime);

            segments[0].Orientation = TOVO_Utils.GetDirectionXZ(segments[0].startPosition, segments[1].endPosition);
            segments[^1].Orientation = TOVO_Utils.GetDirectionXZ(segments[^2].startPosition, segments[^1].endPosition);
        }

        public override void AddTargetInPath(Vector3 target, float time)
        {
            if (time < startIdleTime)
                SetStartPosition(target);
            else
                base.AddTargetInPath(target, time);
        }

        public void SetStartPosition(Vector3 pos)
        {
            if (segments is [var wait, var first, ..])
                wait.startPosition = wait.endPosition = first.startPosition = pos;
        }

        public PathSegment? GetSegmentWithEndPos(Vector3 target) =>
            ActiveSegments.Find(piece => piece.endPosition == target && !piece.IsWait);

        public PathSegment? GetSgmentWithStartPos(Vector3 target) =>
            ActiveSegments.Find(piece => piece.startPosition == target && !piece.IsWait);

        private void LeadTo(Vector3 place, float time) => segments.Add(new(TargetPosition, EndTime, place, time));
    }
}
