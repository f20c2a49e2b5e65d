namespace tovo.Marches;

/// <summary>The coloured line that runs along the way a march still has to go.</summary>
public sealed class MarchLine : Component
{
    private const float yOffset = -0.05f;
    private const float lineWidth = 0.26f;
    private const float ScrollPerFrame = 0.05f;

    private static readonly Color defaultColor = Color.Red;
    private static readonly Color returningAttackColor = Color.Red;
    private static readonly Color gatherColor = new(1, 0.92f, 0.016f);
    private static readonly Color tradeColor = new(0, 1, 1);
    private static readonly Color reinforceColor = Color.Bytes(32, 117, 255);
    private static readonly Color rallyColor = Color.Bytes(255, 74, 32);

    public Ribbon Line { get; } =
        new()
        {
            Width = lineWidth,
            TileLength = 2 * lineWidth,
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
        Line.Color = ColorOf(marchType);
    }

    protected override void OnAttached() => Node.Add(Line);

    protected override void OnUpdate() => Line.Scroll = (Line.Scroll + ScrollPerFrame) % 1;

    private static Color ColorOf(March.Type type) =>
        type switch
        {
            March.Type.Return or March.Type.Gather => gatherColor,
            March.Type.ReturningAttack => returningAttackColor,
            March.Type.Trade or March.Type.ReturningTrade => tradeColor,
            March.Type.Reinforce or March.Type.ReturningReinforce or March.Type.RallyJoin => reinforceColor,
            March.Type.Rally => rallyColor,
            _ => defaultColor,
        };
}
