/*
 * Follows tutorial flows and brings about new ones. HeedTutorial presses what a running flow asks
 * for. ComeBackForALesson checks through the MayGet properties whether a lesson is possible,
 * starts the game anew, and has MakeIdle change the player on the server while the log-in is under
 * way, so that the client fetches a town that calls for the lesson.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Tutorial;

namespace Zund.Harness;

internal sealed partial class RandomPlayer
{
    private static bool MayGetLessons =>
        Game.Instance.GetBuildingLevel(BuildingsTypes.CASTLE) < UIManager.MAX_CASTLE_LEVEL_FOR_QUEST_TUTORIAL
        && Preferences.Has(UIManager.TutorialCompletedKey);

    /// <summary>
    /// The pattern also holds when there is no timer at all, not only when it has run out.
    /// </summary>
    private static bool MayGetTrainingLesson =>
        Game.Instance.HasBarrackBuildingBuilt()
        && Game.Instance.TrainTimer is not { TimeLeft: > 0 }
        && UIOnboarding.HasResourcesTrain()
        && !UIOnboarding.IsCompleted(UIOnboarding.TrainFlow);

    /// <summary>
    /// The server is asked as well: one research above level 0 rules the lesson out, while a town
    /// with no entries passes.
    /// </summary>
    private bool MayGetResearchLesson =>
        Game.Instance.ResearchTimer is not { TimeLeft: > 0 }
        && UIOnboarding.HasResourcesResearch()
        && !UIOnboarding.IsCompleted(UIOnboarding.ResearchFlow)
        && _game.OnServer(player => player.Get<Town>().Researches.Values.All(level => level == 0));

    private static bool HasUniversity(LocalServer.Player player) =>
        player.Get<Town>().Buildings.Values.Any(building => building.Type == BuildingType.University);

    /// <summary>Does what a running flow asks for; left to chance, he would never get past its first steps.</summary>
    private bool HeedTutorial()
    {
        // False means that nothing was pressed. The press below does not go through Tap, so a step
        // gets one plain press, never a double tap or a row.
        if (_game.AskedFor() is not { } point)
            return false;
        Note($"do as the tutorial asks in {_game.Flow!.Node.Name}: {_game.TutorialStep}");
        _game.PressAt(point);
        Lift();
        return true;
    }

    private void ComeBackForALesson()
    {
        if (!HasGoodLink || _game.Flow != null || !MayGetLessons || !(MayGetTrainingLesson || MayGetResearchLesson))
            return;
        // Read before InitGame, as the new start may change the client's state they come from. If
        // both lessons are possible, training goes first.
        var (id, isToTrain) = (_game.PlayerId, MayGetTrainingLesson);
        Note($"log in again, as one who has never {(isToTrain ? "trained" : "researched")}");
        RiskingLogIn?.Invoke();
        GameManager.Instance.InitGame();
        // The log-in has begun, and has yet to fetch the town.
        Arrange(() => Server.InWorld(world => MakeIdle(world.GetPlayer(id), isToTrain)));
    }

    /// <summary>
    /// For training, clearing the flag is enough. For research the town needs a university, and one
    /// is placed only if there is none.
    /// </summary>
    private static void MakeIdle(LocalServer.Player player, bool isToTrain)
    {
        if (isToTrain)
            player.Get<TutorialArea.Experience>().HasTrained = false;
        else if (!HasUniversity(player))
            Play.PlaceIdle(player.Get<Town>(), BuildingType.University);
    }
}
