/*
 * Pictures the world map and its wonders: the terrain from several places and heights, a rune
 * site, and the throne before and after it has a king. The throne script builds up its state in
 * steps, from protected to crowned to garrisoned with titles granted, and pictures the same
 * windows again at each stage, so its order matters.
 */
using Zund.LocalServer;
using Zund.LocalServer.Wonders;

namespace Zund.Harness;

[WithoutOpener(typeof(WonderTileDetailsWindow))]
internal static class WondersGallery
{
    [Gallery(Saves.Midgame)]
    public static void Overview(Play game)
    {
        game.TapMapTile(game.Nearest(SiteKind.Village)).Wait(5).OpenOverview().Picture();
        game.Drag(new Vector2(850, 1300), new Vector2(250, 700)).Wait(3).Picture("Heartland");
        // Four overlapping circles are cleared, given as x, y and radius, so that the later
        // pictures show a stretch of open land.
        foreach (
            var (x, y, radius) in ((int, int, int)[])[(170, 410, 40), (240, 470, 55), (280, 430, 45), (350, 410, 30)]
        )
            game.LiftFog(Kingdom.Home.At(x, y), radius);
        game.Tap("Zoom")
            .Wait(2)
            .OpenOverview()
            .Tap("Home")
            .Wait(8)
            .Picture("Explored")
            .Wheel(Screen.Size / 2, -3)
            .Wait(1);
        game.Drag(new Vector2(300, 960), new Vector2(1000, 960)).Wait(5).Picture("Coast");
        // Three drags of 900 each carry the view 2,700 to the side, further than one drag across
        // the screen could.
        for (var drag = 0; drag < 3; drag++)
            game.Drag(new Vector2(1000, 960), new Vector2(100, 960)).Wait(1);
        game.Wait(4).Picture("Border");
    }

    [Gallery(Saves.Midgame)]
    public static void Rune(Play game) => game.TapMapTile(game.PutSite(SiteKind.Rune, 2, type: 1)).Wait(1);

    [Gallery(Saves.Maxed)]
    public static void Throne(Play game)
    {
        game.TapMapTile(game.Throne).Wait(1).Picture("Protected").Tap("TileTitles").Wait(1).Picture("NoKing").Escape();
        game.Wait(1).Crown().TapMapTile(game.Throne).Wait(5).Picture("Held").Escape().Wait(1);
        UIModal.Instance.Show(GameManager.Instance.uiModals.wonderBuildingTileDetails);
        game.Wait(1).Picture("Older").Tap("WonderGarrison").Wait(1).Picture("NoGarrison").Escape().Wait(1);

        // Sent now, after the picture without a garrison, so that the troops arrive within the ten
        // minutes waited below.
        game.Order(March.Type.Reinforce, game.Throne, 12_000);
        game.Server.With(king =>
        {
            // Titles go to lords by their summary in the world, so both names must exist there.
            king.GrantTitle(1, king.World.FindSummary("Brenna")!.Id, (int)WonderTitleKind.Queen);
            king.GrantTitle(1, king.World.FindSummary("Aldric")!.Id, (int)WonderTitleKind.Buffoon);
        });
        game.Wait(TimeSpan.FromMinutes(10)).Wait(8).TapMapTile(game.Throne).Tap("TileTitles").Wait(1).Picture("Titles");
        GameManager.Instance.uiWindows.uiWonderView.GetInChildren<ScrollView>()!.ScrollToEnd();
        game.Picture("MockTitles").Tap("WonderGarrison").Wait(1).Picture("Garrison").Escape().Wait(1).Escape().Wait(1);
        // From another lord's castle the same button leads to assigning a title, which needs the
        // player to be king by now.
        game.TapMapTile(game.CastleOf("Corwin")).Tap("TileTitles").Wait(1).Picture("Assign");
    }
}
