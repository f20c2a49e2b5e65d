namespace tovo.Monsters;

/// <summary>A monster on the world map.</summary>
public partial class MonsterCacheResource(JsonNode? details) : MapCacheResource(details)
{
    /// <summary>The names are also the stems of the monsters' terms.</summary>
    public enum MonsterType
    {
        None,
        Wraith,
        Ogre,
        Dragon,
        Fort,
    }

    public string Name { get; set; } = "";
    public MonsterType Type { get; set; }

    public override void ConstructResource(JsonNode? details)
    {
        base.ConstructResource(details);
        Type = Game.Instance.Monsters.GetMonsterType(Level);
        Name = Game.Instance.Monsters.GetMonsterName(Level);
        InitPath();
    }

    /// <summary>A level without troops is shown as the least of rebels.</summary>
    public MonstersGroupCreator.MonstersComposition GetGroupComposition()
    {
        var troops = Game.Instance.Monsters.GetMonsterTroops(Level) ?? new();
        if (troops.totalTroopsCount.Value == 0)
            troops.AddTroop(1, (uint)MapObjectsData.Type.Rebel, 1);
        var size = MonstersManager.Instance.GetMonsterGroupSize(Level);
        return new()
        {
            troops = troops,
            rows = (int)size.X,
            armySize = (int)size.Y,
        };
    }

    public override bool Equals(object? obj) =>
        obj is MonsterCacheResource other && (ID, Level, Type) == (other.ID, other.Level, other.Type);

    public override int GetHashCode() => ID.GetHashCode();
}
