namespace tovo.Monsters;

/// <summary>A monster on the world map.</summary>
public partial class MonsterCacheResource : MapCacheResource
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
}
