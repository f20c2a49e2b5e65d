using static tovo.City.Trench.TrenchUnitType;

namespace tovo.City.Trench;

/// <summary>A designer's trench, in the x-y plane: eight corners of an octagon, joined by sides stretched to fit.</summary>
public sealed class TrenchController : Component
{
    public int size { get; set; }
    public int cut { get; set; }
    public Vector3 center { get; set; }
    public float scale { get; set; } = 1;
    public float magicNumber { get; set; } = 1.41f;

    /// <summary>The length of a straight side.</summary>
    public float actualSize => size - 2 * cut;

    /// <summary>The length of a diagonal side.</summary>
    public float actualCut => MathF.Sqrt(2f * cut * cut);

    public void UpdateTrench()
    {
        Node.Position = center;
        Clear();
        var (near, far) = (actualSize / 2, size / 2f);
        TrenchUnit[] corners =
        [
            Corner(CORNER_NORTH_NORTH_WEST, -near, far),
            Corner(CORNER_NORTH_NORTH_EAST, near, far),
            Corner(CORNER_NORTH_EAST, far, near),
            Corner(CORNER_SOUTH_EAST, far, -near),
            Corner(CORNER_SOUTH_SOUTH_EAST, near, -far),
            Corner(CORNER_SOUTH_SOUTH_WEST, -near, -far),
            Corner(CORNER_SOUTH_WEST, -far, -near),
            Corner(CORNER_NORTH_WEST, -far, near),
        ];
        foreach (var (index, corner) in corners.Index())
            SetUnitBetweenCorners(corner, corners[(index + 1) % corners.Length]);
    }

    public void Clear() => Node.DestroyChildren();

    private TrenchUnit CloneUnit(TrenchUnitType type)
    {
        var unit = Node.AddChild(TrenchUnit.GetUnitOfType(type));
        unit.Node.LocalScale = new Vector3(magicNumber * scale);
        return unit;
    }

    private TrenchUnit Corner(TrenchUnitType type, float x, float y) =>
        CloneUnit(type).Do(unit => unit.Node.Position = center + new Vector3(x, y, 0));

    // The north side serves for all eight: it is the one drawn level, so it can be turned to any heading.
    private void SetUnitBetweenCorners(TrenchUnit _leftSide, TrenchUnit _rightSide)
    {
        var (from, to) = (_leftSide.EndPoint, _rightSide.StartPoint);
        var side = CloneUnit(SIDE_NORTH);
        side.SetRelativeToPosition(from);
        side.StretchRenderer(Vector3.Distance(from, to));
        side.Node.LocalEulerAngles = new Vector3(
            0,
            0,
            float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X))
        );
    }
}
