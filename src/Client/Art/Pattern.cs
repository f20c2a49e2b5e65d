/*
 * Selects the covering that Iso paints and the size of Material.Cell.
 */
namespace tovo.City.Art;

internal enum Pattern
{
    Plain,
    Masonry,
    Planks,
    Logs,
    Timbering,
    Tiles,
    Thatch,
    Stripes,
}
