using tovo.Map.Animations;
using tovo.Map.Art;

namespace tovo.Marches;

/// <summary>The flag in a flag carrier's hand. Its lengths are in frames of the figure's picture.</summary>
public sealed class FlagCarrierHelper : View
{
    private const string OwnBanner = "march_banner";

    /// <summary>The flag trails behind him, so it is mirrored while he goes east.</summary>
    private static readonly Dictionary<Direction, LocalPositionData> localPositionsData = new()
    {
        [Direction.North] = new(Map.Animations.Direction.N, 1),
        [Direction.NorthWest] = new(Map.Animations.Direction.NW, -1),
        [Direction.West] = new(Map.Animations.Direction.W, 1),
        [Direction.SouthWest] = new(Map.Animations.Direction.SW, 1),
        [Direction.South] = new(Map.Animations.Direction.S, -1),
        [Direction.SouthEast] = new(Map.Animations.Direction.SE, -1),
        [Direction.East] = new(Map.Animations.Direction.E, -1),
        [Direction.NorthEast] = new(Map.Animations.Direction.NE, 1),
    };

    private Quad flagRenderer = null!;
    private Node flagRoot = null!;

    public enum Direction
    {
        North,
        NorthWest,
        West,
        SouthWest,
        South,
        SouthEast,
        East,
        NorthEast,
    }

    /// <summary>The direction of a number of degrees, counted anticlockwise from north.</summary>
    public static Direction GetDirection(int angle) =>
        angle is < 26 or > 340 ? Direction.North : Direction.NorthWest + (angle - 26) / 45;

    /// <summary>Flies the country's flag, or the realm's banner when there is none.</summary>
    public void Init(string countryCode) =>
        flagRenderer.Sprite = CountryFlags.TryGet(countryCode, out var flag) ? flag : Sprites.Get(OwnBanner);

    public void UpdatePosition(int orientation)
    {
        var place = localPositionsData[GetDirection(orientation)];
        flagRoot.LocalScale = new Vector3(place.mirror, 1, 1);
        flagRoot.LocalPosition = new Vector3(TroopSheets.Grip(place.facing), 0);
    }

    protected override Node Build()
    {
        flagRoot = new Node("Flag");
        flagRenderer = Part("Cloth", new Vector2(0.42f, 0.28f), new Vector2(0, 1), new Vector2(0, 0.72f));
        Part("Pole", new Vector2(0.1f, 0.96f), new Vector2(0.5f, 0), new Vector2(0, -0.14f)).Sprite = Sprites.Get(
            "march_flagpole"
        );
        return flagRoot;
    }

    // Sorted by the carrier's feet, where it is drawn over him because it was made after him.
    private Quad Part(string name, Vector2 size, Vector2 pivot, Vector2 place) =>
        new Node(name, flagRoot) { LocalPosition = new Vector3(place, 0) }.Add(
            new Quad
            {
                Size = size,
                Pivot = pivot,
                SortingLayer = AnimationsManager.DefaultSortingLayer,
                SortBy = Node,
            }
        );

    private sealed record LocalPositionData(Map.Animations.Direction facing, int mirror);
}
