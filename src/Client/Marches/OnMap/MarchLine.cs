namespace tovo.Marches;

/// <summary>The coloured line that runs along the way a march still has to go.</summary>
public sealed class MarchLine : Component
{
    private const float yOffset = -0.05f;
    private const float lineWidth = 0.26f;
    private const float ScrollPerFrame = 0.05f;

    public Ribbon Line { get; } =
        new()
        {
            Width = lineWidth,
            TileLength = 2 * lineWidth,
            KeepsCopiesWhole = true,
            // Over the trees, which would hide much of it, but under the buildings.
            SortingLayer = MapLayers.Objects,
            Order = -2,
        };

    /// <param name="linePoints">In the world.</param>
    public void SetLine(IEnumerable<Vector3> linePoints, March.Type marchType)
    {
        Line.Points.Clear();
        Line.Points.AddRange(linePoints.Select(point => Node.WorldToLocal(point with { Y = yOffset })));
        Line.Sprite ??= Sprites.Get("march_line");
        Line.Color = MarchKind.Of(marchType).LineColor;
    }

    protected override void OnAttached() => Node.Add(Line);

    protected override void OnUpdate() => Line.Scroll = (Line.Scroll + ScrollPerFrame) % 1;
}
