namespace tovo.Monsters;

/// <summary>A path whose clock runs round and round.</summary>
public sealed class MonsterPathHelper : PathHelper
{
    public override float CrtTime
    {
        get => base.CrtTime;
        set => base.CrtTime = Wrap(value, EndTime);
    }

    public void ConstructPathSegments(MapMonster monster)
    {
        generatedSegments.Clear();
        segments.Clear();
        var (record, grid) = (monster.CacheResource!, GridHelperClass.Instance);
        record.InitPath();
        foreach (var (from, to) in record.path.Zip(record.path.Skip(1)))
            segments.Add(new(grid.GridToWorld(from.point), from.time, grid.GridToWorld(to.point), to.time));
    }

    /// <summary>A monster that stands goes on facing the way that it came.</summary>
    public override void Init()
    {
        base.Init();
        for (var i = 1; i < segments.Count; i++)
            if (segments[i].IsWait)
                segments[i].Orientation = segments[i - 1].Orientation;
    }

    internal static float Wrap(float time, float cycle) => cycle > 0 && time > cycle ? time % cycle : time;
}
