/*
 * Builds the trench as a chain, in which each piece starts where the one before it ended.
 * SetTrench stores the measures and UpdateTrench rebuilds everything from them: pieces first, then
 * the outskirts, the wall and the gate, whose place is worked out from two laid corners. All of it
 * hangs under this node, so Clear can remove it in one go.
 */
using static tovo.City.Trench.TrenchUnitType;

namespace tovo.City.Trench;

/// <summary>Lays the trench round the grid, piece by piece and clockwise, in a plane that faces the camera.</summary>
public sealed class TrenchManager : Singleton<TrenchManager>
{
    private readonly List<TrenchUnit> _usedUnits = [];

    public Vector3 center { get; private set; }
    public int size { get; private set; }
    public int cut { get; private set; }
    public TrenchGate? usedGate { get; private set; }
    public IReadOnlyList<TrenchUnit> UsedUnits => _usedUnits;

    /// <summary>Where the next piece starts.</summary>
    public Vector3 LastPosition =>
        _usedUnits is [.., var last] ? last.EndPoint : Node.LocalToWorld(new Vector3(TrenchArt.Start(size, cut), 0));

    public void SetTrench(Vector3 center, int size, int cut)
    {
        (this.center, this.size, this.cut) = (center, size, cut);
        UpdateTrench();
    }

    public void UpdateTrench()
    {
        // The list must be empty before laying, or LastPosition would continue from an old piece
        // instead of the starting point.
        Clear();
        (Node.Position, Node.LocalEulerAngles) = (center, CameraManager.Angles);
        // Walks the enum by value, so the order of its members is the order of the chain.
        for (var type = SIDE_NORTH; type <= CORNER_NORTH_NORTH_WEST; type++)
            PopulateDirection(type);

        var cornerSouthEast = _usedUnits.First(unit => unit.UnitType == CORNER_SOUTH_EAST);
        var cornerSouthSouthEast = _usedUnits.First(unit => unit.UnitType == CORNER_SOUTH_SOUTH_EAST);
        Outskirts.Lay(Node, size);
        var walls = Node.AddChild(Node.With<CityWalls>());
        // The pieces must exist before the gate's Init, whose subscription shows the walls' stage
        // on them.
        walls.Lay(size, cut);
        usedGate = new Node("Gate", Node).Add(new TrenchGate(walls));
        usedGate.Init((cornerSouthEast.EndPoint + cornerSouthSouthEast.StartPoint) / 2);
    }

    public void Clear()
    {
        Node.DestroyChildren();
        _usedUnits.Clear();
        usedGate = null;
    }

    protected override void OnAttached() => dontDestroyOnLoad = false;

    private void PopulateDirection(TrenchUnitType type)
    {
        // With size 40 and cut 4, a cut corner gets 4 pieces, a grid edge 32 and a corner 1. A
        // count of zero or less lays none.
        for (var left = PiecesOf(type); left > 0; left--)
        {
            var unit = Node.AddChild(TrenchUnit.GetUnitOfType(type));
            unit.SetRenderOrder(_usedUnits.Count);
            unit.SetRelativeToPosition(LastPosition);
            _usedUnits.Add(unit);
        }
    }

    // A side's piece is a cell long. The grid's edges run diagonally on the screen, and its cut corners straight.
    private int PiecesOf(TrenchUnitType type) =>
        type switch
        {
            SIDE_NORTH or SIDE_EAST or SIDE_SOUTH or SIDE_WEST => cut,
            SIDE_NORTH_EAST or SIDE_SOUTH_EAST or SIDE_SOUTH_WEST or SIDE_NORTH_WEST => size - 2 * cut,
            _ => 1,
        };
}
