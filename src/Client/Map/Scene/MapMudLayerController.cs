namespace tovo.Map;

/// <summary>Broad dry and lush stretches over the grass, which hide that it repeats.</summary>
public sealed class MapMudLayerController(Node mapParent)
    : ScrollingLayer(mapParent, new Quad { SortingLayer = MapLayers.Ground, Order = 1 }, "map_moor", 70);
