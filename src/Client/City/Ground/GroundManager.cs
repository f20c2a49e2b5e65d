/*
 * Keeps three arrays of the same size, indexed [x, z]: the id of the item in each cell, and two
 * maps of walkable cells for path finding. UpdateAllNodes must run first, since it creates the
 * arrays at the current size; UpdateBaseItemNodes then enters or clears single items as they come,
 * move or go. The placement methods all test through IsPositionPlaceable, and GetPath hands one of
 * the two walking maps to the path finder.
 */
namespace tovo.City;

/// <summary>The city's grid of unit cells on x and z: who stands where, and where characters may walk.</summary>
public sealed partial class GroundManager : Component
{
    public const int Free = -1;

    /// <summary>The mark of the cut-off corners, which no item may have as its id.</summary>
    public const int Blocked = 666;

    /// <summary>Random cells keep this far from the grid's edges.</summary>
    private const int Margin = 5;
    /// <summary>
    /// Bounds the search in GetRandomFreePosition, which would otherwise never end in a full city.
    /// </summary>
    private const int MostDraws = 100;

    private readonly PathFinder _finder = new();

    public enum Action
    {
        ADD,
        REMOVE,
    }

    public static GroundManager instance { get; private set; } = null!;

    public int nodeWidth { get; set; } = 26;
    public int nodeHeight { get; set; } = 26;

    /// <summary>The legs of the blocked triangle in each corner.</summary>
    public int radius { get; set; } = 4;

    /// <summary>
    /// Empty until UpdateAllNodes has run; until then Contains is false everywhere and no place is
    /// free.
    /// </summary>
    public int[,] instanceNodes { get; private set; } = new int[0, 0];
    public bool[,] pathNodesWithoutWall { get; private set; } = new bool[0, 0];
    public bool[,] pathNodesWithWall { get; private set; } = new bool[0, 0];

    public Vector3 Center => new(nodeWidth * 0.5f, 0, nodeHeight * 0.5f);

    private static Dictionary<int, BaseItemScript> Registry => CityManager.instance?.GetItemInstances() ?? [];

    /// <summary>Starts afresh at the current size.</summary>
    public void UpdateAllNodes()
    {
        instanceNodes = new int[nodeWidth, nodeHeight];
        pathNodesWithoutWall = new bool[nodeWidth, nodeHeight];
        pathNodesWithWall = new bool[nodeWidth, nodeHeight];
        // All cells must start walkable, because Occupy can close a cell of pathNodesWithWall but
        // never opens one.
        for (var x = 0; x < nodeWidth; x++)
        for (var z = 0; z < nodeHeight; z++)
            SetCell(x, z, Free, walkable: true);

        // Characters and lifted items hold no cells.
        foreach (var item in Registry.Values.Where(item => !item.IsCharacter && !item.IsLifted))
            UpdateBaseItemNodes(item, Action.ADD);

        // Done after the items so that the corner marks win over any footprint. With radius 4 the
        // rows have 4, 3, 2 and 1 cells, so each corner loses 10.
        for (var i = 0; i < radius; i++)
        for (var k = 0; k < radius - i; k++)
        {
            BlockCell(i, k);
            BlockCell(i, nodeHeight - 1 - k);
            BlockCell(nodeWidth - 1 - i, k);
            BlockCell(nodeWidth - 1 - i, nodeHeight - 1 - k);
        }
    }

    public void UpdateBaseItemNodes(BaseItemScript item, Action action)
    {
        if (item.building is Walls)
            return;
        // The position is the footprint's lowest corner, and the X size serves for both axes, so
        // footprints are treated as square.
        var (x0, z0, size) = (item.GetPositionX(), item.GetPositionZ(), (int)item.GetSize().X);
        for (var x = x0; x < x0 + size; x++)
        for (var z = z0; z < z0 + size; z++)
        {
            if (!Contains(x, z))
                continue;
            // From size 3 up, the outer ring stays walkable: size 4 closes just its inner 2 by 2
            // cells, while size 2 has no such ring. Removal clears a cell only if it still holds
            // this item's id, so one that another item has since taken is left alone.
            if (action == Action.ADD)
                Occupy(
                    x,
                    z,
                    item,
                    onBorder: size > 2 && (x == x0 || z == z0 || x == x0 + size - 1 || z == z0 + size - 1)
                );
            else if (instanceNodes[x, z] == item.instanceId)
                SetCell(x, z, Free, walkable: true);
        }
    }

    public void BlockCell(int x, int z)
    {
        if (Contains(x, z))
            SetCell(x, z, Blocked, walkable: false);
    }

    /// <summary>
    /// The casts turn a negative index into a huge number, so one comparison covers both ends.
    /// </summary>
    public bool Contains(int x, int z) => (uint)x < instanceNodes.GetLength(0) && (uint)z < instanceNodes.GetLength(1);

    /// <summary>Whether every cell of the footprint is free or held by that item.</summary>
    public bool IsPositionPlaceable(Vector3 position, int sizeX, int sizeZ, int instanceId)
    {
        var (x0, z0) = ((int)position.X, (int)position.Z);
        for (var x = x0; x < x0 + sizeX; x++)
        for (var z = z0; z < z0 + sizeZ; z++)
        {
            // Cells off the grid count as blocked, so a footprint may not stick out.
            var holder = Contains(x, z) ? instanceNodes[x, z] : Blocked;
            if (holder == Blocked || (holder != Free && holder != instanceId))
                return false;
        }
        return true;
    }

    /// <summary>The first free place on ever wider rings round the middle.</summary>
    public Vector3? GetFreePositionForItem(int sizeX, int sizeZ)
    {
        // With the default width of 26 the middle is 13, and the rings run from 0 to 12.
        var middle = nodeWidth / 2;
        for (var ring = 0; ring < middle; ring++)
        for (var i = -ring; i <= ring; i++)
        for (var k = -ring; k <= ring; k++)
        {
            var place = new Vector3(middle + i, 0, middle + k);
            // The inner cells were tried on earlier rings, so only the outline is tested: ring 1
            // tries 8 places. Passing Free as the id means that no occupied cell is accepted as
            // the item's own.
            if (Math.Max(Math.Abs(i), Math.Abs(k)) == ring && IsPositionPlaceable(place, sizeX, sizeZ, Free))
                return place;
        }
        return null;
    }

    /// <summary>Where the next piece of a road goes.</summary>
    public Vector3? GetFreeNeighbour(int sizeX, int sizeZ, Vector3 position)
    {
        // The order sets the preference: first one step down in z, then down in x, then up in z,
        // and last the diagonal.
        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(0, -1), (-1, 0), (0, 1), (-1, -1)])
        {
            var place = new Vector3((int)position.X + x, 0, (int)position.Z + z);
            if (IsPositionPlaceable(place, sizeX, sizeZ, Free))
                return place;
        }
        return null;
    }

    /// <summary>In a city so full that no draw finds a free cell, the last cell drawn.</summary>
    public Vector3 GetRandomFreePosition()
    {
        for (var draws = 1; ; draws++)
        {
            var place = new Vector3(Rng.Range(Margin, nodeWidth - Margin), 0, Rng.Range(Margin, nodeHeight - Margin));
            if (draws == MostDraws || IsPositionPlaceable(place, 1, 1, Free))
                return place;
        }
    }

    /// <summary>
    /// The cell's number is looked up as an item id, so a number with no registered item gives
    /// null.
    /// </summary>
    public BaseItemScript? GetItemInPosition(Vector3 position) =>
        Contains((int)position.X, (int)position.Z)
            ? Registry.GetValueOrDefault(instanceNodes[(int)position.X, (int)position.Z])
            : null;

    public Path GetPath(Vector3 startPoint, Vector3 endPoint, bool considerWalls)
    {
        // A target off the grid is logged and gives an empty path, not an exception.
        if (endPoint.X < 0 || endPoint.X >= nodeWidth || endPoint.Z < 0 || endPoint.Z >= nodeHeight)
        {
            Log.Error("The target point is out of the grid!");
            return new Path([]);
        }
        // The search is flat, so z travels as the vector's Y and is turned back into z in the
        // result.
        var search = new SearchParameters(
            new Vector2(startPoint.X, startPoint.Z),
            new Vector2(endPoint.X, endPoint.Z),
            considerWalls ? pathNodesWithWall : pathNodesWithoutWall
        );
        return new Path([.. _finder.FindPath(search).Select(cell => new Vector3(cell.X, 0, cell.Y))]);
    }

    protected override void OnAttached() => instance = this;

    private void Occupy(int x, int z, BaseItemScript item, bool onBorder)
    {
        instanceNodes[x, z] = item.instanceId;
        // On this map an item's cells are closed unless they are border, wall, road or army camp.
        pathNodesWithoutWall[x, z] =
            onBorder || item.IsWall || item.building is Road || item.itemData.name == "ArmyCamp";
        // On this map walls alone close a cell; other items leave it as it was.
        pathNodesWithWall[x, z] &= !item.IsWall;
    }

    /// <summary>
    /// Writes all three arrays together so that they cannot disagree about a cell.
    /// </summary>
    private void SetCell(int x, int z, int holder, bool walkable) =>
        (instanceNodes[x, z], pathNodesWithoutWall[x, z], pathNodesWithWall[x, z]) = (holder, walkable, walkable);

    /// <summary>The cells to visit, in order.</summary>
    public sealed partial record Path(Vector3[] nodes);
}
