namespace tovo.Marches;

public sealed partial class March
{
    /// <summary>A march's straight line on the map, and how its time is shared between the war zone and the open land.</summary>
    public struct MarchDetails
    {
        public readonly MarchTravelType travelType;

        /// <summary>The share of the way, and the time, at which the speed first changes.</summary>
        public readonly float intersectionDistancePercent;
        public readonly float intersercionTimePassed;

        /// <summary>The same for its changing back; the march's end, unless it crosses the whole zone.</summary>
        public readonly float secondIntersectionDistancePercent;
        public readonly float secondIntersectionTimePassed;

        /// <summary>The middles of its two tiles.</summary>
        public readonly Vector3 serverStartPosition;
        public readonly Vector3 serverEndPosition;

        /// <summary>Where the group starts and stops, clear of what stands on those tiles.</summary>
        public Vector3 safeStartPosition;
        public Vector3 safeEndPosition;
        public Vector3 marchLineEnd;

        public MarchDetails(Vector2 start, Vector2 finish, float totalTime)
        {
            safeStartPosition = serverStartPosition = MapHelper.GridToWorld(start);
            safeEndPosition = marchLineEnd = serverEndPosition = MapHelper.GridToWorld(finish);
            (travelType, var entry, var exit) = ForestStretch(start, finish);
            var (first, second) = travelType switch
            {
                MarchTravelType.SlowedMiddle or MarchTravelType.EndsSlow => (entry, exit),
                MarchTravelType.StartsSlow => (exit, 1),
                _ => (0f, 1f),
            };
            (intersectionDistancePercent, secondIntersectionDistancePercent) = (first, second);
            intersercionTimePassed = totalTime * Effort(first, entry, exit) / Effort(1, entry, exit);
            secondIntersectionTimePassed = totalTime * Effort(second, entry, exit) / Effort(1, entry, exit);
        }

        public readonly Vector3 totalTravel => serverEndPosition - serverStartPosition;

        public readonly Vector3 PointAt(float share) => serverStartPosition + totalTravel * share;

        /// <summary>The share of the way that lies behind it at a time; above 1 after its end.</summary>
        public readonly float ShareTravelled(float time, float totalTime)
        {
            var (first, firstTime) = (intersectionDistancePercent, intersercionTimePassed);
            var (second, secondTime) = (secondIntersectionDistancePercent, secondIntersectionTimePassed);
            if (time < firstTime && firstTime > 0)
                return first * time / firstTime;
            if (time > secondTime && second < 1)
                return float.Lerp(second, 1, (time - secondTime) / (totalTime - secondTime));
            return secondTime > firstTime
                ? float.Lerp(first, second, (time - firstTime) / (secondTime - firstTime))
                : second;
        }
    }
}
