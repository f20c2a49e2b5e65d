/*
 * Spends a press of the back key on the first thing that will take it. HandleBackKey asks
 * AnswerQuestion, CloseFrontmost and EndSelection in turn, and the first to return true ends the
 * search; when none does, AskToExit puts the question of leaving the game. Hiding a modal or going
 * back in the history waits for the end of the frame, though the press counts as spent at once.
 */
namespace tovo.UI;

public sealed partial class UIWindow
{
    private const float ExitQuestionPause = 0.5f;

    /// <summary>
    /// False for half a second after AskToExit has asked; a press that finds nothing else to close
    /// in that time does nothing.
    /// </summary>
    private bool enabledExitGame = true;

    // One press closes one thing: the frontmost.
    private partial void HandleBackKey()
    {
        if (!GameManager.HasInstance || NativeDialog.Current != null || StandInView.IsOpen)
            return;
        if (!AnswerQuestion() && !CloseFrontmost() && !EndSelection() && enabledExitGame)
            AskToExit();
    }

    private static bool AnswerQuestion()
    {
        if (BattleRoyaleMatchmaking.CancelIfShowing() || QuitQuestion.HandleBackKey())
            return true;
        if (!StartSceneManager.Instance.IsAccountOverlayShowing)
            return BillingSheet.DismissIfShowing() || UIPromoDisplay.HideIfVisible();
        // While the account overlay shows, the press goes to the quit question and ends here, so
        // nothing behind the overlay closes.
        QuitQuestion.Ask(replacing: false);
        return true;
    }

    private static bool EndSelection()
    {
        var manager = GameManager.Instance;
        if (manager.isCityViewActive && CityManager.instance?.CancelSelection() == true)
            return true;
        if (WindowGameOverlay.Instance.SearchButton is { state: UISearchMapButton.State.SearchMap_Visible } search)
        {
            search.OnTap();
            return true;
        }
        if (manager.uiScripts.uiKingdomViewTopMenu.ClosePlaces() || UIManager.Instance.CancelCreateMarch())
            return true;
        if (!manager.LastSelectedMarch.IsAlive())
            return false;
        manager.LastSelectedMarch = null;
        return true;
    }

    // Or a finger that lifts in the next frame could still open a page from the window that was left.
    private static void GoBackAndHide()
    {
        GoBack();
        FadeWindows();
    }

    private bool CloseFrontmost()
    {
        // Reaching the end of the chain counts the press as used, whatever the called method did.
        // An overlay that does not close lets the search go on to the history.
        var screens = GameManager.Instance.ScreenManager;
        if (UIModal.Instance.HasDisplayedModals)
            StartRoutine(AtEndOfFrame(UIModal.Instance.HideLast));
        else if (screens.IsInFront)
            screens.HandleBackKey();
        else if (current?.Get<IHasOverlay>()?.CloseOverlay() == true)
            return true;
        else if (mHistory.Count > 0)
            StartRoutine(AtEndOfFrame(GoBackAndHide));
        else if (WindowGameOverlay.Instance.chatFullWindow is { IsShown: true } chat)
            chat.Hide();
        else if (UIManager.Instance.BuildMenu is { Node.ActiveInHierarchy: true } buildMenu)
            buildMenu.Close();
        else
            return false;
        return true;
    }

    private void AskToExit()
    {
        enabledExitGame = false;
        Invoke(ReenableExitGame, ExitQuestionPause);
        QuitQuestion.Ask(replacing: true);
    }

    private void ReenableExitGame() => enabledExitGame = true;

    private static IEnumerator AtEndOfFrame(Action action)
    {
        yield return Wait.EndOfFrame;
        action();
    }
}
