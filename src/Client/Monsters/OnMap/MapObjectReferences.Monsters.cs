/*
 * Holds the template from which MonstersManager spawns its monsters.
 */
namespace tovo;

public sealed partial class MapObjectReferences
{
    public MapTemplate<MapMonster> _mapMonster { get; } = Template<MapMonster>();
}
