namespace tovo.Map;

/// <summary>What the map can be searched for.</summary>
public enum MapResourceType
{
    None,
    Monster,
    Stone,
    Wood,
    Iron,
    Food,
    Silver,
    GoldKvK,
    MonsterFort,
    Runes,
}
