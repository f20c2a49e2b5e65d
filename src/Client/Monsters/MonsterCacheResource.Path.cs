namespace tovo.Monsters;

// The loop that a monster walks round its tile. It follows from the id, so everybody sees the same one.
public partial class MonsterCacheResource
{
    /// <summary>In tiles a second.</summary>
    public const float speed = 0.04f;

    private const int minWaitSeconds = 4;
    private const int maxWaitSeconds = 10;
    private const float distanceFactor = 0.4f;

    private static readonly Vector2[] Neighbours =
    [
        new(-1, -1),
        new(-1, 0),
        new(-1, 1),
        new(0, -1),
        new(0, 1),
        new(1, -1),
        new(1, 0),
        new(1, 1),
    ];

    /// <summary>A grid position, and the seconds from the start of the loop at which the monster is there.</summary>
    public sealed record PathPoint(Vector2 point, float time)
    {
        public float time { get; set; } = time;
    }

    /// <summary>Two points in one place make a wait.</summary>
    public List<PathPoint> path { get; } = [];

    /// <summary>The length of the loop, in whole seconds.</summary>
    public float TotalTime { get; set; }

    private bool StandsStill =>
        Level < 2 && (!MonstersManager.HasInstance || MonstersManager.Instance.disableMoveForLevel1Monsters);

    public void InitPath()
    {
        path.Clear();
        path.Add(new(GridPosition, 0));
        if (StandsStill)
            path.Add(new(GridPosition, 1));
        else
            Wander(new Random(unchecked((int)ID)));
        TotalTime = path[^1].time = (int)(path[^1].time + 1);
    }

    private static float WalkSeconds(Vector2 from, Vector2 to) => Vector2.Distance(from, to) / speed;

    private void Wander(Random random)
    {
        var stops = Array.ConvertAll(Neighbours, side => GridPosition + side * distanceFactor);
        for (var left = stops.Length; left > 1; left--)
        {
            var drawn = random.Next(left);
            (stops[drawn], stops[left - 1]) = (stops[left - 1], stops[drawn]);
        }
        foreach (var stop in stops.Append(GridPosition))
        {
            var (place, leaves) = (path[^1].point, path[^1].time + random.Next(minWaitSeconds, maxWaitSeconds));
            path.Add(new(place, leaves));
            path.Add(new(stop, leaves + WalkSeconds(place, stop)));
        }
    }
}
