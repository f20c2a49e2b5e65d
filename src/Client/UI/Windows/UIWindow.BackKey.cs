/*
 * Decides what a press of the back key closes. HandleBackKey, called from OnUpdate, walks through
 * everything that may be open and stops at the first that takes the press, so the order of the
 * checks is the order of precedence. Only when nothing takes it does AskToExit put the exit
 * question.
 */
namespace tovo.UI;

public sealed partial class UIWindow
{
    private const float ExitQuestionPause = 0.5f;

    private bool enabledExitGame = true;

    // One press closes one thing: the frontmost.
    private void HandleBackKey()
    {
        if (!GameManager.HasInstance || NativeDialog.Current != null || StandInView.IsOpen)
            return;
        if (BattleRoyaleMatchmaking.CancelIfShowing())
            return;
        if (QuitQuestion.HandleBackKey())
            return;
        if (StartSceneManager.Instance.IsAccountOverlayShowing)
        {
            UIModal.Instance.Show(ExitQuestion());
            return;
        }
        if (BillingSheet.DismissIfShowing() || UIPromoDisplay.HideIfVisible())
            return;
        // Several conditions below do the closing themselves: CloseOverlay, CancelSelection,
        // ClosePlaces and CancelCreateMarch return true when they used up the press, and false
        // lets it go on to the next check. Moving one therefore changes what gets closed, not just
        // what is tested.
        var screens = GameManager.Instance.ScreenManager;
        if (UIModal.Instance.HasDisplayedModals)
            StartRoutine(AtEndOfFrame(UIModal.Instance.HideLast));
        else if (screens.IsInFront)
            screens.HandleBackKey();
        else if (current?.Get<IHasOverlay>()?.CloseOverlay() == true)
            return;
        else if (mHistory.Count > 0)
            StartRoutine(AtEndOfFrame(GoBackAndHide));
        else if (WindowGameOverlay.Instance.chatFullWindow is { IsShown: true } chat)
            chat.Hide();
        else if (UIManager.Instance.BuildMenu is { Node.ActiveInHierarchy: true } buildMenu)
            buildMenu.Close();
        else if (GameManager.Instance.isCityViewActive && CityManager.instance?.CancelSelection() == true)
            return;
        else if (WindowGameOverlay.Instance.SearchButton is { state: UISearchMapButton.State.SearchMap_Visible } search)
            search.OnTap();
        else if (GameManager.Instance.uiScripts.uiKingdomViewTopMenu.ClosePlaces())
            return;
        else if (UIManager.Instance.CancelCreateMarch())
            return;
        else if (GameManager.Instance.LastSelectedMarch.IsAlive())
            GameManager.Instance.LastSelectedMarch = null;
        else if (enabledExitGame)
            AskToExit();
    }

    // Or a finger that lifts in the next frame could still open a page from the window that was left.
    private static void GoBackAndHide()
    {
        GoBack();
        // GoBack merely queues the window it leaves in mFading; emptying the queue here hides it
        // now instead of at the next OnUpdate.
        FadeWindows();
    }

    /// <summary>
    /// Blocks itself for half a second, so a press 0.3 seconds later that finds nothing else to
    /// close does not ask again.
    /// </summary>
    private void AskToExit()
    {
        enabledExitGame = false;
        Invoke(ReenableExitGame, ExitQuestionPause);
        UIModal.Instance.HideExistingAndShow(ExitQuestion(), 0);
    }

    private static UIGeneralModalWithConfirmation ExitQuestion()
    {
        var question = GameManager.Instance.uiModals.generalModalWithConfirmation;
        QuitQuestion.Fill(question, question.CloseModal);
        return question;
    }

    private void ReenableExitGame() => enabledExitGame = true;

    private static IEnumerator AtEndOfFrame(Action action)
    {
        yield return Wait.EndOfFrame;
        action();
    }
}
