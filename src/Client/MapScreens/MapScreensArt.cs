/*
 * Registers four sprite aliases and one composed sprite, tile_invite, which is put together from
 * icon_alliance and icon_plus.
 */
namespace tovo.MapScreens;

internal sealed class MapScreensArt : ISpriteSource
{
    public void Register()
    {
        Sprites.Alias("icon_none", "icon_pin");
        Sprites.Alias("icon_favourite", "icon_star");
        Sprites.Alias("frame_6", "slot_rare");
        Sprites.Alias("frame_7", "slot_legendary");
        Sprites.Compose("tile_invite", "icon_alliance", "icon_plus");
    }
}
