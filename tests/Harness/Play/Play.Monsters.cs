using Zund.LocalServer;

namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>Puts a site on the nearest free ground that is at least so far from the castle, and lifts its fog.</summary>
    public Vector2 PutSite(SiteKind kind, int level, int type = 0, double distance = 2) =>
        LiftFog(
            OnServer(player =>
            {
                var (land, castle) = (player.World.Land, player.Profile.Castle);
                var tile = castle
                    .Around(SearchRadius)
                    .First(tile => tile.DistanceTo(castle) >= distance && land.IsFree(tile));
                land.Put(new Site(tile, kind, level, type));
                return tile;
            })
        );

    /// <summary>The monster of a tile near the view.</summary>
    public MapMonster MonsterAt(Vector2 tile) =>
        MonstersManager.Instance.GetActiveMonsterById(MapTile(tile).ID) ?? throw Failure($"No monster is at {tile}");

    /// <summary>Taps its figures, wherever they have wandered.</summary>
    public Play TapMonster(Vector2 tile)
    {
        var figures = LookAtTile(tile).MonsterAt(tile).CollisionHelper.Node.Position;
        return TapAt(MapController.Instance.MapCamera.WorldToScreen(figures).AsVector2()).Wait(0.5);
    }

    /// <summary>Runs the map's search, and waits for the map to get there.</summary>
    public Play SearchMap(MapResourceType kind, int level = 1)
    {
        OpenMap().Tap("Search").Tap($"Find {kind}").Wait(0.5);
        var slider = UISearchMapPopup.Instance!.Node.GetInChildren<Slider>()!;
        for (var steps = Math.Abs(level - (int)slider.Value); steps > 0; steps--)
            Tap(slider.Value < level ? "Plus" : "Minus");
        if ((int)slider.Value != level)
            throw Failure($"The search stops at level {slider.Value} of {slider.Max}");
        return Tap("SearchMapGo").Wait(3);
    }
}
