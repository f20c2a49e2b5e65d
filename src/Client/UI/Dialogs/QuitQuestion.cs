namespace tovo.UI;

/// <summary>The question whether to quit. Over the splash and the notices of the log-in, which cover the modals, it has a canvas of its own.</summary>
public static class QuitQuestion
{
    private const string TitleTerm = "CloseGameTitlePopUp";
    private const string TextTerm = "CloseGameMessagePopUp";

    private static Node? _aboveAll;

    public static bool IsAboveAll => _aboveAll.IsAlive();

    /// <param name="replacing">In place of the open modals, not over them.</param>
    public static void Ask(bool replacing) =>
        UIGeneralModalWithConfirmation.AskTerms(TitleTerm, TextTerm, Stage.RequestQuit, replacing: replacing);

    /// <summary>Asks or withdraws the question while the game is covered, unless that is over in a moment. False when it is not.</summary>
    public static bool HandleBackKey()
    {
        var cover = HitTest.At(Screen.Size / 2);
        if (IsAboveAll)
            Withdraw();
        else if (!(cover?.GetInParents<Canvas>()?.Order >= SortingOrder.Loading))
            return false;
        else if (cover.GetInParents<FullScreenPreloader>() is not { IsBrief: true })
            AskAboveAll();
        return true;
    }

    private static void AskAboveAll()
    {
        var question = Node.With<UIGeneralModalWithConfirmation>();
        question.SetValues(Stage.RequestQuit, Withdraw, Localization.Get(TitleTerm), Localization.Get(TextTerm));
        question.Node.GetInChildren<UICloseWindowButton>()!.SetAction(Withdraw);
        _aboveAll = Ui.Canvas(SortingOrder.System - 1).With(Theme.Scrim(question)).In(Stage.Persistent);
    }

    private static void Withdraw() => _aboveAll!.Destroy();
}
