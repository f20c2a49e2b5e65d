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
}
