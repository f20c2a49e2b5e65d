using Zund.LocalServer;
using Zund.LocalServer.Bonuses;

namespace Zund.Harness;

internal static class MapGallery
{
    [Gallery(Saves.NewPlayer)]
    public static void Home(Play game)
    {
        game.OpenMap().Picture();
        game.LookAtTile(game.Home, zoom: 114).Picture("Far");
        game.LookAtTile(game.Home, zoom: 62).Picture("Near");
        game.LookAtTile(game.Home + new Vector2(5, -5), zoom: 85).Picture("Away");
    }

    [Gallery(Saves.Maxed)]
    public static void Sites(Play game)
    {
        game.OnServer(player =>
        {
            player.StartBoost(BoostKind.PeaceShield, TimeSpan.FromHours(1));
            PutOneOfEach(player.World.Land, player.Profile.Castle);
            return true;
        });
        game.LookAtTile(game.Home).Picture();
        game.LookAtTile(game.Home, zoom: 114).Picture("Far");
        foreach (var wonder in Land.WondersOf(Kingdom.Home).Take(2))
            game.LookAtTile(game.LiftFog(wonder.Tile, 7), zoom: 85).Picture($"Wonder{wonder.Type}");
        foreach (var landmark in Game.KingdomLandmarks)
            game.LookAtTile(game.LiftFog(Play.TileOf(landmark.Coordinates), 7)).Picture($"Landmark{landmark.ID}");
        game.LookAtTile(game.LiftFog(Kingdom.Home.At(511, 401), 7)).Picture("Border");
    }

    [Gallery(Saves.Midgame)]
    public static void Castles(Play game)
    {
        (int Level, string State, string Skin)[] castles =
        [
            (3, "none", ""),
            (7, "fire", ""),
            (12, "smoke", ""),
            (17, "shield", ""),
            (20, "none", ""),
            (25, "none", "2000"),
        ];
        var home = game.OpenMap().Home;
        foreach (var (i, (level, castleState, activeSkin)) in castles.Index())
        {
            var (x, y) = Play.TileOf(home + new Vector2(i % 3 * 2 - 2, i < 3 ? 2 : -2));
            game.Push(
                "onRefreshTile",
                new
                {
                    castle = new
                    {
                        id = 900 + i,
                        name = "Osric",
                        x,
                        y,
                        level,
                        castleState,
                        activeSkin,
                    },
                }
            );
        }
        var field = Play.TileOf(home + new Vector2(2, 0));
        game.Push(
            "onRefreshTile",
            new
            {
                gathering = new
                {
                    x = field.X,
                    y = field.Y,
                    resourceType = 4,
                    resourceLevel = 2,
                    userId = 900,
                    userName = "Osric",
                },
            }
        );
        game.Wait(2);
    }

    private static void PutOneOfEach(Land land, Tile castle)
    {
        var tiles = new Queue<Tile>(
            castle.Around(5).Where(tile => tile.DistanceTo(castle) > 1.5 && Math.Abs(tile.X - castle.X) < 3)
        );
        for (var type = 1; type <= Site.GoldField; type++)
            land.Put(LandTable.Instance.Field(tiles.Dequeue(), type, type));
        foreach (var kind in (SiteKind[])[SiteKind.Fort, SiteKind.Village, SiteKind.Rune, SiteKind.Monster])
            land.Put(new Site(tiles.Dequeue(), kind, 2, 1));
    }
}
