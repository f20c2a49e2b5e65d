namespace tovo.Monsters;

// What nothing calls now.
public partial class MonsterCacheResource
{
    public void SetAsFort() => (Type, Name) = (MonsterType.Fort, MonsterFortCacheResource.SeasonalName);

    /// <summary>Has the loop pass a place at a time, and says by how much that has moved its start.</summary>
    public float AddPointInPath(float x, float y, float time)
    {
        if (path is not [.., { time: > 0 and var cycle }])
            return 0;
        time = MonsterPathHelper.Wrap(time, cycle);
        var index = path.FindIndex(later => later.time > time);
        if (index < 0)
            return 0;
        path.Insert(index, new(new(x, y), time));
        return FixPathTime(index);
    }

    /// <summary>Brings the moves before and after a point back to the monster's speed.</summary>
    public float FixPathTime(int startIdx)
    {
        foreach (var (from, to) in path.Zip(path.Skip(1)).Skip(startIdx))
            if (from.point == to.point)
                from.time = Math.Min(from.time, to.time);
            else
                to.time = from.time + WalkSeconds(from.point, to.point);
        foreach (var (from, to) in path.Zip(path.Skip(1)).Take(startIdx).Reverse())
            from.time =
                from.point == to.point ? Math.Min(from.time, to.time) : to.time - WalkSeconds(from.point, to.point);
        var shift = Math.Abs(path[0].time);
        path.ForEach(point => point.time += shift);
        return shift;
    }
}
