namespace tovo.UI;

/// <summary>The question whether to quit. Over the splash and the notices of the log-in, which cover the modals, it has a canvas of its own.</summary>
public static class QuitQuestion
{
    private static Node? _aboveAll;

    public static bool IsAboveAll => _aboveAll.IsAlive();

    public static void Fill(UIGeneralModalWithConfirmation question, Action cancel) =>
        question.SetValues(
            Stage.RequestQuit,
            cancel,
            Localization.Get("CloseGameTitlePopUp"),
            Localization.Get("CloseGameMessagePopUp")
        );

    /// <summary>Asks or withdraws the question while the game is covered. False when it is not.</summary>
    public static bool HandleBackKey()
    {
        if (IsAboveAll)
            Withdraw();
        else if (HitTest.At(Screen.Size / 2)?.GetInParents<Canvas>()?.Order >= SortingOrder.Loading)
            Ask();
        else
            return false;
        return true;
    }

    private static void Ask()
    {
        var question = Node.With<UIGeneralModalWithConfirmation>();
        Fill(question, Withdraw);
        question.Node.GetInChildren<UICloseWindowButton>()!.SetAction(Withdraw);
        _aboveAll = Ui.Canvas(SortingOrder.System - 1).With(Theme.Scrim(question)).In(Stage.Persistent);
    }

    private static void Withdraw() => _aboveAll!.Destroy();
}
