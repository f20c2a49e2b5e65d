/*
 * Lays the repeating grass at the bottom of the Ground layer, where the mud is drawn over it with
 * a higher order.
 */
namespace tovo.Map;

public sealed class MapGroundLayer(Node mapParent)
    : ScrollingLayer(mapParent, new Quad { SortingLayer = MapLayers.Ground }, "map_grass", MapGroundArt.GrassRepeat);
