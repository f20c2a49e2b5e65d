/*
 * Holds the templates that figures and marches are spawned from; the two kinds of figure have
 * their own factories.
 */
namespace tovo;

public sealed partial class MapObjectReferences
{
    public MapTemplate<MapObject> _mapObject { get; } = new(nameof(MapObject.Troop), MapObject.Troop);
    public MapTemplate<MapObject> _mapObjectFlagCarrier { get; } =
        new(nameof(MapObject.FlagCarrier), MapObject.FlagCarrier);
    public MapTemplate<March> _march { get; } = Template<March>();
}
