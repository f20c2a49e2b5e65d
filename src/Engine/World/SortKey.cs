namespace Zund.Engine;

/// <summary>A graphic's place among all that a camera draws: the last is in front.</summary>
/// <param name="forward">The camera's.</param>
internal readonly struct SortKey(WorldGraphic graphic, Vector3 forward) : IComparable<SortKey>
{
    private readonly (int Layer, int Order, float Nearness, long Serial) _key = (
        graphic.SortingLayer,
        graphic.Order,
        -Vector3.Dot((graphic.SortBy ?? graphic.Node).Position, forward),
        graphic.Serial
    );

    public WorldGraphic Graphic => graphic;

    public int CompareTo(SortKey other) => _key.CompareTo(other._key);
}
