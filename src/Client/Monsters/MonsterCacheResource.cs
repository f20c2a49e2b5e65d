namespace tovo.Monsters;

/// <summary>A monster on the world map.</summary>
public class MonsterCacheResource(JsonNode? details) : MapCacheResource(details)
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
        // TODO(mapscreens): InitPath, the wander path; GetGroupComposition. Both need MonstersManager's settings
    }

    public void SetAsFort() => (Type, Name) = (MonsterType.Fort, MonsterFortCacheResource.SeasonalName);

    public override bool Equals(object? obj) =>
        obj is MonsterCacheResource other && (ID, Level, Type) == (other.ID, other.Level, other.Type);

    public override int GetHashCode() => ID.GetHashCode();
}
