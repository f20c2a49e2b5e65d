using Zund.LocalServer;

namespace Zund.Harness;

[WithoutOpener(typeof(MonsterTileDetailsWindow))]
internal static class MonstersGallery
{
    [Gallery(Saves.NewPlayer)]
    public static void Hunt(Play game)
    {
        game.OpenMap().Tap("Search").Wait(1).Picture("Search");
        game.Tap("Find MonsterFort").Wait(1).Tap("SearchMapGo").Wait(1).Picture("NotFound").Escape();
        var lair = game.SearchMap(MapResourceType.Monster)
            .Picture("Found")
            .Nearest(SiteKind.Monster, site => site.Level == 1);
        game.TapMonster(lair).Picture("Popup").Tap("TileAttack").SendMarch().LookAtTile(lair, zoom: 66);
        game.WaitUntil(() => game.MonsterAt(lair).BattleTarget != null, 40);
        game.Wait(1.8).Picture("Fight");
    }

    [Gallery(Saves.Midgame)]
    public static void Hordes(Play game)
    {
        game.ComeBackAfter(days: 1); // to the fair, whose tokens monsters give
        var lairs = Array.ConvertAll([5, 10, 17, 25], level => game.PutSite(SiteKind.Monster, level));
        game.LookAtTile(game.Home).Picture();
        game.TapMonster(lairs[^1]).Picture("Popup").Escape().Wait(0.5);
        ShowOlder(game).Picture("Older").Escape().Wait(0.5);
        game.TapMapTile(game.PutSite(SiteKind.Fort, 2)).Wait(0.5).Picture("Fort").Escape().Wait(0.5);
        ShowOlder(game).Picture("OlderFort");
    }

    private static Play ShowOlder(Play game)
    {
        UIModal.Instance.Show(GameManager.Instance.uiModals.monsterTileDetails);
        return game.Wait(1);
    }
}
