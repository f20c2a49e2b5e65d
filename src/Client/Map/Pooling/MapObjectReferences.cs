/*
 * Holds one template for each kind of object that the map spawns, all drawing on the pool named
 * "Map". A template only knows how to make an object; the pool gets that recipe when Spawn is
 * called.
 */
namespace tovo;

/// <summary>The templates of the map's pooled objects. An area adds its own in a partial file.</summary>
public sealed partial class MapObjectReferences : Singleton<MapObjectReferences>
{
    /// <summary>
    /// Must match the pictures at hand, which are numbered from 1: map_forest_1 to map_forest_9.
    /// </summary>
    public const int ForestKinds = 9;
    public const int MudKinds = 3;

    public static Pool Pool => Pool.Named("Map");

    public MapTemplate<WorldTile> _worldTile { get; } = Template<WorldTile>();
    public MapTemplate<ClickableObject> _clickableObject { get; } = Template<ClickableObject>();
    public MapTemplate<MiniWonderPatch> _miniWonderBackgroundPatch { get; } = Template<MiniWonderPatch>();

    public IReadOnlyList<MapTemplate<ForestGroup>> _forestGroups { get; } =
        Numbered("map_forest", ForestKinds, picture => new ForestGroup(picture));

    public IReadOnlyList<MapTemplate<MudPatch>> _mudPatches { get; } =
        Numbered("map_mud", MudKinds, picture => new MudPatch(picture));

    private static MapTemplate<T> Template<T>()
        where T : Component, new() => new(typeof(T).Name, () => Node.With<T>());

    /// <summary>
    /// The picture's name is also the pool's kind and the node's name, so each picture is pooled as
    /// a kind of its own. Index 0 holds number 1.
    /// </summary>
    private static MapTemplate<T>[] Numbered<T>(string stem, int count, Func<string, T> make)
        where T : Component =>
        [
            .. from number in Enumerable.Range(1, count)
            let picture = $"{stem}_{number}"
            select new MapTemplate<T>(picture, () => new Node(picture).Add(make(picture))),
        ];
}
