namespace tovo.Marches;

/// <summary>What the panel, the list and the menu on the map all do with one of the player's marches.</summary>
public static class OwnMarches
{
    private static GameManager Manager => GameManager.Instance;

    public static MarchTimer? TimerOf(ulong marchId) =>
        Game.Instance.MarchTimers.Find(timer => timer.MarchID == marchId);

    /// <summary>Where it is by its timer; null once the timer or the record has gone.</summary>
    public static Vector2? PositionOf(ulong marchId) =>
        TimerOf(marchId) is { } timer
        && Manager.PlayerMarchesInfo.FirstOrDefault(march => march.MarchID == marchId) is { } record
            ? Vector2.Lerp(record.CoordInitMarch, record.CoordFinish, timer.Progress)
            : null;

    /// <summary>The arena has no kingdom to name.</summary>
    public static string Coordinates(Vector2 gridPosition) =>
        GameManager.gameType == GameType.BattleRoyale
            ? KingdomsHandler.GetDisplayCoordinatesString(gridPosition)
            : KingdomsHandler.GetDisplayCoordinatesWithKingdomString(gridPosition);

    public static string TimeLeftText(float seconds) =>
        $"{Localization.Get("TimeLeft")}{Localization.Colon}{Utils.FormatTime(Math.Max(seconds, 0))}";

    public static string TroopsText(long? count) =>
        $"{Localization.Get("Troops")}{Localization.Colon}{(count is { } known ? Utils.FormatNumber(known) : "")}";

    /// <returns>False for a march that has no timer.</returns>
    public static bool OpenSpeedUps(ulong marchId)
    {
        if (TimerOf(marchId) is not { } timer)
            return false;
        if (GameManager.gameType == GameType.BattleRoyale)
        {
            UISpeedUpItemsBattleRoyale.timerPressed = timer;
            UIWindow.Show(Manager.uiWindows.speedUpItemsBattleRoyale);
        }
        else
            UIWindowSpeedup.Open(UISpeedUpItems.timerPressed = timer);
        return true;
    }

    public static void AskToRecall(ulong marchId, bool isInBattle) =>
        Ask(
            "MarchRecall",
            "AreYouSureMarchRecallPopUp",
            () =>
            {
                if (Game.Instance.Items.GetMarchRecallItem(GameManager.gameType) is { } item)
                    Manager.StartMarchRecall(item, marchId, isInBattle);
                else
                    SayNoRecallItem();
            }
        );

    public static void SayNoRecallItem() =>
        Manager.ShowNotice("MarchRecall", "ActionNotCompleted", Localization.Get("YouDoNotHaveAMarchRecallItem"));

    /// <param name="finished">Is told whether the server agreed.</param>
    public static void CancelOwnRally(Action<bool>? finished = null)
    {
        if (Game.Instance.Rallies.TryGetValue((uint)Game.Instance.User.Id, out var rally))
            Manager.CancelRally(rally, finished);
        else
            finished?.Invoke(false);
    }

    /// <summary>A question in place of the open modals, which either answer closes.</summary>
    public static UIGeneralModalWithConfirmation Ask(
        string headerTerm,
        string textTerm,
        Action confirmed,
        Action? declined = null
    )
    {
        var question = Manager.uiModals.generalModalWithConfirmation;
        var isAnswered = false;
        UIModal.Instance.HideExistingAndShow(question);
        return question.SetValues(
            () => Answer(confirmed),
            () => Answer(declined),
            Localization.Get(headerTerm),
            Localization.Get(textTerm)
        );

        void Answer(Action? action)
        {
            if (isAnswered)
                return;
            isAnswered = true;
            question.CloseModal();
            action?.Invoke();
        }
    }
}
