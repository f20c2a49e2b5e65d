using Zund.LocalServer;
using Zund.LocalServer.Wonders;

namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>The wonder whose holder is king, with its fog lifted.</summary>
    public Vector2 Throne => LiftFog(Kingdom.Home.Centre, 6);

    public Play EndProtection(Vector2 wonder)
    {
        Server.InWorld(world => world.OpenWonder(TileOf(wonder)));
        return Wait(0.5);
    }

    /// <summary>Gives the throne to the player without a fight.</summary>
    public Play Crown()
    {
        Server.With(player => player.SeizeWonder(Kingdom.Home.Centre));
        return Wait(0.5);
    }

    /// <summary>Goes to the overview by the zoom button.</summary>
    public Play OpenOverview() => OpenMap().Tap("Zoom").Wait(2);

    public Play TapMarker(Vector2 tile)
    {
        var overview = MapLevel4ZoomController.Instance;
        var marker = overview.Markers.GetValueOrDefault(tile) ?? throw Failure($"No marker is at {tile}");
        return TapAt(overview._mapCamera.WorldToScreen(marker.Node.Position).AsVector2()).Wait(2);
    }
}
