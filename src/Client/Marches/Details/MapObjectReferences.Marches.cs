/*
 * Holds the map's template for the march menu, created once per instance.
 */
namespace tovo;

public sealed partial class MapObjectReferences
{
    public MapTemplate<UIMarchDetailsMenu> marchDetailsMenu { get; } = Template<UIMarchDetailsMenu>();
}
