using Zund.LocalServer.Tutorial;

namespace Zund.Harness;

internal sealed partial class RandomPlayer
{
    private static bool MayGetTrainingLesson =>
        Game.Instance.GetBuildingLevel(BuildingsTypes.CASTLE) < UIManager.MAX_CASTLE_LEVEL_FOR_QUEST_TUTORIAL
        && Game.Instance.HasBarrackBuildingBuilt()
        && Game.Instance.TrainTimer is not { TimeLeft: > 0 }
        && UIOnboarding.HasResourcesTrain()
        && Preferences.Has(UIManager.TutorialCompletedKey)
        && !UIOnboarding.IsCompleted(UIOnboarding.TrainFlow);

    /// <summary>Does what a running flow asks for; left to chance, he would never get past its first steps.</summary>
    private bool HeedTutorial()
    {
        if (_game.AskedFor() is not { } point)
            return false;
        Note($"do as the tutorial asks in {_game.Flow!.Node.Name}: {_game.TutorialStep}");
        _game.PressAt(point);
        Lift();
        return true;
    }

    private void ComeBackForALesson()
    {
        if (!HasGoodLink || _game.Flow != null || !MayGetTrainingLesson)
            return;
        Note("log in again, as one who has never trained");
        Server.With(player => player.Get<TutorialArea.Experience>().HasTrained = false);
        RiskingLogIn?.Invoke();
        GameManager.Instance.InitGame();
    }
}
