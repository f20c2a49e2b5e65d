/*
 * Plays through the tutorial and pictures it along the way, then shows the older quest guide
 * pointing at a build menu tile. The two tutorial scripts hand FollowTutorial a callback that
 * takes a numbered picture before a tap.
 */
using BuildingType = Zund.LocalServer.City.BuildingType;

namespace Zund.Harness;

public static class TutorialGallery
{
    [Gallery(Saves.Tutorial)]
    public static void FirstSteps(Play game)
    {
        var count = 0;
        // The counter rises before it is formatted, so the names run 01, 02 and so on.
        game.FollowTutorial(beforeTap: () => game.Picture($"{++count:00}")).Wait(2).Picture("End");
    }

    [Gallery(Saves.Tutorial)]
    public static void Lessons(Play game)
    {
        game.SkipTutorial().GiveIdle(BuildingType.University).LogInAgain().Picture("Side").DecideSideLater();
        var count = 0;
        game.FollowTutorial(beforeTap: () => game.Picture($"{++count}"));
    }

    [Gallery(Saves.Midgame)]
    public static void OlderGuide(Play game)
    {
        var scripts = GameManager.Instance.uiScripts;
        var tile = game.ShowTile(() => scripts.uiConstructBuilding.ShowMenuEntries(urban: true));
        scripts.uiOnboardingHolder.SetQuestGuide(UIQuestGuide.GuideType.Build, tile, BuildingsTypes.BARRACKS);
        game.Wait(1).Picture("Tile").Tap(tile).Wait(2).Picture("Entry");
    }
}
