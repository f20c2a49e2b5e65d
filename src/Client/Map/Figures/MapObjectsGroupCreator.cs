/*
 * Turns a composition into a laid-out formation of pooled figures. Construct returns the old
 * figures, lets the subclass fill troopsGrid, places the rows, limits the shooters and then raises
 * onConstruct. The grid says where figures stand, while usedTroops records which are to be given
 * back, so a subclass has to take its figures through Enlist.
 */
namespace tovo.Map;

/// <summary>Builds a formation of figures under its node: rows from the front to the back, centred on the node.</summary>
public abstract class MapObjectsGroupCreator : Component
{
    private const float MarchMinSize = 0.15f;

    private readonly List<MapObject> usedTroops = [];

    public event Action? onConstruct;

    /// <summary>The group's radius.</summary>
    public float MarchSize { get; private set; }

    /// <summary>The rows by number; 0 is the front.</summary>
    public SortedDictionary<int, List<MapObjectWithType>> troopsGrid { get; } = [];

    protected static MapObjectsData Data => ResourceLoader.MapObjectsData;
    protected GroupComposition compData { get; private set; } = new();

    public void Construct(GroupComposition groupData)
    {
        Clear();
        compData = groupData;
        ConstructImpl();
        SetupTroopsPositions();
        // Has to follow ConstructImpl, which decides who could shoot at all.
        TrimProjectiles();
        onConstruct?.Invoke();
    }

    public virtual void Clear()
    {
        troopsGrid.Clear();
        Repool();
    }

    public virtual void Repool()
    {
        usedTroops.ForEach(troop => troop.Repool());
        usedTroops.Clear();
    }

    /// <summary>Fills <see cref="troopsGrid"/>.</summary>
    protected abstract void ConstructImpl();

    protected virtual MapObject AddNewTroop(MapObjectsData.Type type) =>
        Enlist(MapObjectReferences.Instance._mapObject.Spawn());

    protected MapObject Enlist(MapObject troop)
    {
        troop.Set(Node, Vector3.Zero);
        // A pooled figure may still have the scale of its last use.
        troop.Node.LocalScale = Vector3.One;
        usedTroops.Add(troop);
        return troop;
    }

    protected virtual void SetupTroopsPositions()
    {
        // Half the total depth puts the middle of the rows on the node: two rows 0.46 deep start
        // at 0.46 and have their centres at 0.23 and -0.23.
        var front = troopsGrid.Values.Sum(DepthOf) / 2;
        MarchSize = MarchMinSize;
        foreach (var row in troopsGrid.Values)
        {
            LayOutRow(row, front - DepthOf(row) / 2);
            front -= DepthOf(row);
        }
    }

    private static Vector2 FootprintOf(MapObjectWithType troop) =>
        Data.SizeOf(troop.type).FootprintAt(troop.tier) * Data.baseTroopSize;

    /// <summary>
    /// A row is as deep as its deepest figure, and an empty one takes up no depth.
    /// </summary>
    private static float DepthOf(List<MapObjectWithType> row) =>
        row.Select(troop => FootprintOf(troop).Y).DefaultIfEmpty().Max();

    private void LayOutRow(List<MapObjectWithType> row, float z)
    {
        // Three figures 0.44 wide start at -0.66 and stand at -0.44, 0 and 0.44.
        var left = -row.Sum(troop => FootprintOf(troop).X) / 2;
        foreach (var troop in row)
        {
            var width = FootprintOf(troop).X;
            troop.obj.Node.LocalPosition = new Vector3(left + width / 2, 0, z);
            troop.obj.Node.LocalScale = new Vector3(Data.SizeOf(troop.type).GraphicScaleAt(troop.tier));
            // RegisterPosition reads the node's position, so that must be set first. The farthest
            // figure gives the radius, which is at least MarchMinSize.
            MarchSize = Math.Max(MarchSize, troop.obj.RegisterPosition());
            left += width;
        }
    }

    private void TrimProjectiles()
    {
        // Picks at random who stops shooting until the limit is met; with the default limit of 0
        // nobody shoots.
        var shooters = usedTroops.FindAll(troop => troop.CanSpawnProjectile);
        while (shooters.Count > compData.maxNumberOfProjectiles)
        {
            var resting = Rng.Pick(shooters);
            resting.CanSpawnProjectile = false;
            shooters.Remove(resting);
        }
    }

    public sealed record MapObjectWithType(MapObjectsData.Type type, int tier, MapObject obj);

    public class GroupComposition
    {
        public int maxNumberOfProjectiles { get; set; }
    }
}
