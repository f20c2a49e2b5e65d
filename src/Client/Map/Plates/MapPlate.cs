namespace tovo.Map;

/// <summary>Hangs widgets on an object of the close view: over its pictures, under the fog, readable at any zoom.</summary>
public static class MapPlate
{
    /// <summary>A new view, hidden, on a node of its own that is pinned to a point in the parent's space.</summary>
    public static T Add<T>(Node parent, Vector3 at, int layer = MapLayers.Plates)
        where T : Component, new() => Add<T>(MapController.Instance.MapCamera, parent, at, layer);

    /// <summary>For another view than the close one.</summary>
    public static T Add<T>(Camera camera, Node parent, Vector3 at, int layer = MapLayers.Plates)
        where T : Component, new()
    {
        var node = new Node(typeof(T).Name) { Active = false, LocalPosition = at };
        node.Add(new WorldWidgets(camera) { SortingLayer = layer });
        var view = node.IgnoresInput().Add<T>();
        return parent.AddChild(view);
    }
}
