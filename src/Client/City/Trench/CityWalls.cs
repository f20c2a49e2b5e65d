using tovo.City.Art;

namespace tovo.City.Trench;

/// <summary>The wall inside the trench, which runs from the gate round the grid and is built in the walls' stage.</summary>
public sealed class CityWalls : Component
{
    /// <summary>Half the stretch that the gate fills, in cells.</summary>
    private const float GateRoom = 1.5f;

    /// <summary>A longer stretch gets a tower in its middle.</summary>
    private const float LongestStretch = 16;

    private readonly List<(Quad Quad, int? Run)> _pieces = [];

    /// <summary>Lays the wall round a square grid with cut corners.</summary>
    public void Lay(int size, int cut)
    {
        var (near, far) = (-WallArt.Offset, size + WallArt.Offset);
        var (low, high) = (cut - WallArt.Offset * 0.414f, size - cut + WallArt.Offset * 0.414f);
        Vector2[] corners =
        [
            new(low, near),
            new(near, low),
            new(near, high),
            new(low, far),
            new(high, far),
            new(far, high),
            new(far, low),
            new(high, near),
        ];
        LayStretch(new(size / 2f - GateRoom, near), corners[0], size);
        for (var i = 1; i < corners.Length; i++)
            LayStretch(corners[i - 1], corners[i], size);
        LayStretch(new(size / 2f + GateRoom, near), corners[^1], size);
        foreach (var corner in corners)
            Place(corner, run: null, size);
    }

    public void Show(int stage)
    {
        foreach (var (quad, run) in _pieces)
            CityArt.Show(quad, run is { } way ? WallArt.LengthName(way, stage) : WallArt.TowerName(stage));
    }

    private void LayStretch(Vector2 from, Vector2 to, int size)
    {
        if (Vector2.Distance(from, to) > LongestStretch)
        {
            var middle = (from + to) / 2;
            LayStretch(from, middle, size);
            LayStretch(middle, to, size);
            Place(middle, run: null, size);
            return;
        }

        var way = Vector2.Normalize(to - from);
        var run = Array.FindIndex(WallArt.Runs, half => Math.Abs(Shapes.Cross(half, way)) < 0.01f);

        // The ends stop short, inside the towers.
        var (length, piece) = (Vector2.Distance(from, to) - 0.8f, WallArt.Runs[run].Length() * 2);
        var count = (int)MathF.Ceiling(length / piece);
        for (var i = 0; i < count; i++)
            Place(from + way * (0.4f + piece / 2 + (length - piece) * i / Math.Max(count - 1, 1)), run, size);
    }

    // A long wall cannot be sorted against the buildings by its middle, but it is always before or behind them all.
    private void Place(Vector2 at, int? run, int size)
    {
        var node = new Node("Wall", Node) { Position = new Vector3(at.X, 0, at.Y), EulerAngles = CameraManager.Angles };
        var isBefore = at.X + at.Y < size + 4;
        _pieces.Add((node.Add(new Quad { Order = isBefore ? CityOrder.NearWalls : CityOrder.FarWalls }), run));
    }
}
