namespace Zund.Harness;

public static class TutorialGallery
{
    [Gallery(Saves.Tutorial)]
    public static void FirstSteps(Play game)
    {
        var count = 0;
        game.FollowTutorial(beforeTap: () => game.Picture($"{++count:00}")).Wait(2).Picture("End");
    }
}
