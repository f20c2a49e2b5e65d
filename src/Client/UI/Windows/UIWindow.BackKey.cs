namespace tovo.UI;

public sealed partial class UIWindow
{
    private const float ExitQuestionPause = 0.5f;

    private bool enabledExitGame = true;

    // One press closes one thing: the frontmost.
    private void HandleBackKey()
    {
        if (!GameManager.HasInstance || NativeDialog.Current != null)
            return;
        // TODO(events): cancel the battle-royale matchmaking while its screen shows
        // TODO(accounts): while the sign-in overlay shows, only show the exit question above it
        // TODO(store): hide the promo display when it is visible, and stop
        var screens = GameManager.Instance.ScreenManager;
        if (UIModal.Instance.HasDisplayedModals)
            StartRoutine(AtEndOfFrame(UIModal.Instance.HideLast));
        else if (screens.IsInFront)
            screens.HandleBackKey();
        else if (current?.Get<IHasOverlay>()?.CloseOverlay() == true)
            return;
        else if (mHistory.Count > 0)
            StartRoutine(AtEndOfFrame(GoBack));
        else if (UIManager.Instance.BuildMenu is { Node.ActiveInHierarchy: true } buildMenu)
            buildMenu.Close();
        else if (enabledExitGame)
            AskToExit();
    }

    private void AskToExit()
    {
        enabledExitGame = false;
        Invoke(ReenableExitGame, ExitQuestionPause);
        var question = GameManager.Instance.uiModals.generalModalWithConfirmation;
        question.SetValues(
            Stage.RequestQuit,
            question.CloseModal,
            Localization.Get("CloseGameTitlePopUp"),
            Localization.Get("CloseGameMessagePopUp")
        );
        UIModal.Instance.HideExistingAndShow(question, 0);
    }

    private void ReenableExitGame() => enabledExitGame = true;

    private static IEnumerator AtEndOfFrame(Action action)
    {
        yield return Wait.EndOfFrame;
        action();
    }
}
