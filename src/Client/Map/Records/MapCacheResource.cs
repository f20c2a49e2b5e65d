/// <summary>What stands on one tile of the world map. The base itself is empty ground.</summary>
/// <remarks>
/// The constructor reads the JSON through <see cref="ConstructResource"/>, so a kind sets its defaults in initialisers,
/// never in a constructor's body.
/// </remarks>
public class MapCacheResource
{
    public enum ResourceType
    {
        EMPTY,
        STONE,
        WOOD,
        IRON,
        FOOD,
        SILVER,
        GOLD_KVK,
        ARENA,
    }

    public MapCacheResource(JsonNode? details) => ConstructResource(details);

    public MapCacheResource(Vector2 gridPosition, Vector2 cell) => (GridPosition, Cell) = (gridPosition, cell);

    /// <summary>Empty ground.</summary>
    public static MapCacheResource Ground(Vector2 gridPosition) =>
        new(gridPosition, MapHelper.GridToCell(gridPosition));

    public ulong ID { get; private set; }
    public ulong TileID { get; private set; }
    public ResourceType MapResourceType { get; protected set; }
    public Vector2 GridPosition { get; protected set; }
    public Vector2 Cell { get; protected set; }

    /// <summary>-1 for none.</summary>
    public int OwnerID { get; protected set; } = -1;
    public string OwnerName { get; protected set; } = "";
    public int Level { get; protected set; }
    public ArenaOutpostRuinsDetails? OutpostRuins { get; protected set; }

    /// <summary>In tiles, from the player's castle.</summary>
    public float DistanceToPlayer => Vector2.Distance(GridPosition, Game.Instance.User.GridPosition);

    // The two fog squares in front of it: clearing either one uncovers it.
    public Vector2 GetBottomLeftFogSquarePosition => GridPosition - Vector2.One;
    public Vector2 GetBottomRightFogSquarePosition => GridPosition - Vector2.UnitY;
    public bool BottomLeftSquareStatus => MapHelper.CheckFogOnGridPosition(GetBottomLeftFogSquarePosition);
    public bool BottomRightSquareStatus => MapHelper.CheckFogOnGridPosition(GetBottomRightFogSquarePosition);

    public bool IsVisible => !MapHelper.UseFogOfWar || BottomLeftSquareStatus || BottomRightSquareStatus;

    public virtual void ConstructResource(JsonNode? details)
    {
        ID = details.ULong("id", ID);
        TileID = details.ULong("tileId", TileID);
        GridPosition = details.Tile(fallback: -1);
        Cell = MapHelper.GridToCell(GridPosition);
        Level = details.Int("level", -1);
    }

    /// <summary>Reads newer details of the same object.</summary>
    public virtual void UpdateCacheResource(JsonNode? details) => ConstructResource(details);

    /// <summary>The name on the map plate, with markup.</summary>
    public virtual string GetDisplayName_RichText() => "";

    public virtual string GetResourceName_Localized() => NameOf(MapResourceType);

    public static string NameOf(ResourceType type) =>
        type switch
        {
            >= ResourceType.STONE and <= ResourceType.SILVER => ResourcesTypes.GetLocalizedResourceName((int)type),
            ResourceType.GOLD_KVK => Localization.Get("Gold"),
            ResourceType.ARENA => Localization.Get("ArenaLoot"),
            _ => Localization.Get("Resources"),
        };

    public virtual bool IsSameObject(ulong objectId) => ID == objectId;

    protected static ResourceType ResourceTypeOf(int type) =>
        (ResourceType)ResourcesTypes.GetMapGatherResourceType(type);
}
