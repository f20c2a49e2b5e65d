using Zund.LocalServer;
using Zund.LocalServer.Map;

namespace Zund.Harness;

// Tiles are tapped as a finger does: through the map's touch surface and its camera's ray.
public sealed partial class Play
{
    private const int SearchRadius = 90;

    public Vector2 Home => Game.Instance.User.GridPosition;

    /// <summary>Goes to the map by the footer's button unless it shows, and waits until its cells have arrived.</summary>
    public Play OpenMap()
    {
        if (!GameManager.Instance.isKingdomViewActive)
            Tap("Kingdom").Wait(1);
        return WaitForCells();
    }

    /// <summary>Brings a tile to the middle of the map, at a field of view from 62 (near) to 114 (far).</summary>
    public Play LookAtTile(Vector2 tile, float? zoom = null)
    {
        OpenMap();
        var map = MapController.Instance;
        map.MapCamera.FieldOfView = zoom ?? map.MapCamera.FieldOfView;
        map.MapTouch.UpdateCurrentZoomLevel();
        map.CenterGridPosition(tile, smooth: false);
        return Frames(2).WaitForCells();
    }

    public Play TapMapTile(Vector2 tile) => LookAtTile(tile).TapAt(ScreenPointOf(tile));

    /// <summary>What the client shows on a tile near the view.</summary>
    public WorldTile MapTile(Vector2 tile) =>
        MapController.Instance.GetWorldTile(tile) ?? throw Failure($"No tile is laid out at {tile}");

    /// <summary>The site of that kind which is nearest to the castle, but for the castle itself. Its fog is lifted.</summary>
    public Vector2 Nearest(SiteKind kind, Func<Site, bool>? which = null)
    {
        var site = OnServer(player =>
            player
                .World.Land.Near(player.Profile.Castle, SearchRadius)
                .FirstOrDefault(site =>
                    site.Kind == kind && site.Tile != player.Profile.Castle && which?.Invoke(site) != false
                )
        );
        return LiftFog(site?.Tile ?? throw Failure($"There is no such {kind} near the castle"));
    }

    /// <summary>The nearest tile on which nothing stands.</summary>
    public Vector2 NearestGround() =>
        LiftFog(OnServer(player => player.Profile.Castle.Around(SearchRadius).First(player.World.Land.IsFree)));

    /// <summary>The nearest tile in a cell that is all fog.</summary>
    public Vector2 NearestFog() =>
        GridOf(
            OnServer(player =>
                player
                    .Profile.Castle.Around(SearchRadius)
                    .First(tile => Cell.Around(tile, 1).All(cell => player.Get<ClearedFog>().MaskOf(cell) == 0))
            )
        );

    /// <summary>Uncovers the land round a tile, on the server and in the client.</summary>
    public Vector2 LiftFog(Tile tile, double radius = 2)
    {
        var masks = OnServer(player =>
        {
            var fog = player.Get<ClearedFog>();
            fog.ClearRound(tile, radius);
            return fog.Masks.ToList();
        });
        foreach (var (cell, mask) in masks)
            MapHelper.SetFogSquareBit(cell, mask, revealedByMarch: false);
        return GridOf(tile);
    }

    public static Vector2 GridOf(Tile tile) => new(tile.X, tile.Y);

    public static Tile TileOf(Vector2 grid) => new((int)grid.X, (int)grid.Y);

    public static Vector2 ScreenPointOf(Vector2 tile)
    {
        var map = MapController.Instance;
        return map.MapCamera.WorldToScreen(map.MapParent.LocalToWorld(MapHelper.GridToWorld(tile))).AsVector2();
    }

    private Play WaitForCells() =>
        RunUntil(
            () =>
                MapController.HasInstance
                && MapController.Instance.ZoneMapStatus is { Count: > 0 } cells
                && cells.All(cell => cell.Value || cell.Key < 0)
                && !CellSubscriptionManager.Instance.IsAsking,
            // They are asked for in batches, one after the other.
            Patience * 3
                + _linkDelay.TotalSeconds * 20
        )
            ? this
            : throw Failure("The map's cells have not arrived");
}
