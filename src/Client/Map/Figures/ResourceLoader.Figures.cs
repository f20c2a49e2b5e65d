/*
 * Keeps the one MapObjectsData that the formation builders read.
 */
namespace tovo.UI;

public sealed partial class ResourceLoader
{
    public static MapObjectsData MapObjectsData { get; } = new();
}
