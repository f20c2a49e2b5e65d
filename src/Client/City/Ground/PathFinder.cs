/*
 * Finds a walkable way across a grid, stepping to any of a cell's eight neighbours. FindPath
 * resets the grid for the request, lets Search run until the end cell comes off the stack, then
 * follows the parent links back from it. The way is not necessarily the shortest, since the search
 * goes deep along promising cells and stops at the first arrival. Grid and stack are fields reused
 * between calls, so two searches on one finder must not overlap.
 */
namespace tovo.City;

/// <summary>Two cells, as (x, z), and the walkable cells between them.</summary>
public readonly record struct SearchParameters(Vector2 startLocation, Vector2 endLocation, bool[,] map);

/// <summary>A depth-first search that always tries the most promising neighbour first. One finder serves many searches.</summary>
public sealed class PathFinder
{
    private static readonly (int X, int Z)[] Steps =
    [
        (-1, -1),
        (-1, 0),
        (-1, 1),
        (0, 1),
        (1, 1),
        (1, 0),
        (1, -1),
        (0, -1),
    ];

    private readonly List<Cell> _pending = [];
    private Cell[,] nodes = new Cell[0, 0];

    private enum NodeState
    {
        Untested,
        Open,
        Closed,
    }

    /// <summary>From the first step after the start to the end; empty when there is no way.</summary>
    public List<Vector2> FindPath(SearchParameters search)
    {
        // Comes before At, which checks bounds against the grid that this call sizes.
        InitializeNodes(search);
        List<Vector2> path = [];
        if (At(search.startLocation) is not { } startNode || At(search.endLocation) is not { } endNode)
            return path;
        // A blocked end is refused before the search could exhaust all reachable cells for
        // nothing. Whether the start is walkable is not tested.
        if (startNode == endNode || !endNode.isWalkable || !Search(startNode, endNode))
            return path;
        // The start has no parent, which ends the walk and keeps the start itself out of the path.
        for (var node = endNode; node.parentNode != null; node = node.parentNode)
            path.Add(node.location);
        path.Reverse();
        return path;
    }

    /// <summary>
    /// Fractions are cut towards zero. A negative index wraps to a huge uint, -1 to 4294967295, so
    /// one comparison per axis refuses both sides.
    /// </summary>
    private Cell? At(Vector2 point) =>
        (uint)(int)point.X < nodes.GetLength(0) && (uint)(int)point.Y < nodes.GetLength(1)
            ? nodes[(int)point.X, (int)point.Y]
            : null;

    private void InitializeNodes(SearchParameters search)
    {
        var (width, height) = (search.map.GetLength(0), search.map.GetLength(1));
        if (nodes.GetLength(0) != width || nodes.GetLength(1) != height)
            nodes = new Cell[width, height];
        for (var x = 0; x < width; x++)
        for (var z = 0; z < height; z++)
            (nodes[x, z] ??= new Cell(new Vector2(x, z))).Reset(search.map[x, z], search.endLocation);
    }

    private bool Search(Cell startNode, Cell endNode)
    {
        _pending.Clear();
        _pending.Add(startNode);
        while (_pending is [.., var current])
        {
            if (current == endNode)
                return true;
            _pending.RemoveAt(_pending.Count - 1);
            // A closed cell gets no new parent, so the links cannot form a loop.
            current.State = NodeState.Closed;
            PushAdjacentWalkableNodes(current);
        }
        return false;
    }

    // The neighbours go on the stack with the lowest estimate on top.
    private void PushAdjacentWalkableNodes(Cell from)
    {
        var first = _pending.Count;
        foreach (var (x, z) in Steps)
        {
            // A diagonal step tests only the cell it lands on, not the two it passes between.
            if (At(from.location + new Vector2(x, z)) is not { isWalkable: true } node || !node.IsBetterReachedBy(from))
                continue;
            node.Open(from);
            var slot = _pending.Count;
            // Only the cells from first on are sorted, so older ones wait below and the search
            // stays depth-first. Estimates 5, 3, 4 end up as 5, 4, 3, and 3 is popped next. On a
            // tie the earlier step stays on top.
            while (slot > first && _pending[slot - 1].F <= node.F)
                slot--;
            _pending.Insert(slot, node);
        }
    }

    private sealed class Cell(Vector2 place)
    {
        private float G;
        private float H;

        public Vector2 location => place;
        public bool isWalkable { get; private set; }
        public NodeState State { get; set; }
        public Cell? parentNode { get; private set; }
        public float F => G + H;

        public void Reset(bool walkable, Vector2 end) =>
            (isWalkable, State, parentNode, G, H) = (
                walkable,
                NodeState.Untested,
                null,
                0,
                GetTraversalCost(place, end)
            );

        public bool IsBetterReachedBy(Cell from) =>
            State == NodeState.Untested
            || State == NodeState.Open && from.G + GetTraversalCost(place, parentNode!.location) < G;

        public void Open(Cell parent) =>
            (State, parentNode, G) = (NodeState.Open, parent, parent.G + GetTraversalCost(place, parent.location));

        private static float GetTraversalCost(Vector2 a, Vector2 b) => Vector2.Distance(a, b);
    }
}
