namespace tovo.Marches;

/// <summary>What the panel, the list and the menu on the map all do with one of the player's marches.</summary>
public static class OwnMarches
{
    private static GameManager Manager => GameManager.Instance;

    /// <summary>Records are replaced as they change, so rows know theirs by kind and id.</summary>
    public static object? KeyOf(object? rss) =>
        rss switch
        {
            PlayerMarchCacheResource march => ("march", march.MarchID),
            PlayerGatheringCacheResource gathering => ("gathering", gathering.gatheringId),
            PlayerArmyCacheResource army => ("army", army.ID),
            Rally rally => ("rally", rally.ID),
            ActiveReinforcement reinforcement => reinforcement.ID,
            _ => null,
        };

    /// <summary>
    /// Whether one that is over and another that has just begun are the same army: it stands where its march ended, or
    /// marches on from where it stood.
    /// </summary>
    public static bool GoesOnAs(object former, object next) =>
        WayOf(former) is (_, var end)
        && WayOf(next) is (var start, _)
        && start == end
        && start != Game.Instance.User.GridPosition;

    public static MarchTimer? TimerOf(ulong marchId) =>
        Game.Instance.MarchTimers.Find(timer => timer.MarchID == marchId);

    /// <summary>Where it is by its timer; null once the timer or the record has gone.</summary>
    public static Vector2? PositionOf(ulong marchId) =>
        TimerOf(marchId) is { } timer
        && Manager.PlayerMarchesInfo.FirstOrDefault(march => march.MarchID == marchId) is { } record
            ? Vector2.Lerp(record.CoordInitMarch, record.CoordFinish, timer.Progress)
            : null;

    private static (Vector2 Start, Vector2 End)? WayOf(object record) =>
        record switch
        {
            PlayerMarchCacheResource march => (march.CoordInitMarch, march.CoordFinish),
            PlayerGatheringCacheResource gathering => (gathering.GridPosition, gathering.GridPosition),
            PlayerArmyCacheResource army => (army.GridPosition, army.GridPosition),
            _ => null,
        };

    /// <summary>The arena has no kingdom to name.</summary>
    public static string Coordinates(Vector2 gridPosition) =>
        GameManager.gameType == GameType.BattleRoyale
            ? KingdomsHandler.GetDisplayCoordinatesString(gridPosition)
            : KingdomsHandler.GetDisplayCoordinatesWithKingdomString(gridPosition);

    public static string TimeLeftText(float seconds) =>
        Localization.Fact("TimeLeft", Utils.FormatTime(Math.Max(seconds, 0)));

    public static string TroopsText(long? count) =>
        Localization.Fact("Troops", count is { } known ? Utils.FormatNumber(known) : "");

    /// <returns>False for a march that has no timer.</returns>
    public static bool OpenSpeedUps(ulong marchId)
    {
        if (TimerOf(marchId) is not { } timer)
            return false;
        UIWindowSpeedup.OpenInAnyMode(timer);
        return true;
    }

    public static void AskToRecall(ulong marchId, bool isInBattle)
    {
        if (Game.Instance.Items.GetMarchRecallItem(GameManager.gameType) is { } item)
            UIGeneralModalWithConfirmation.AskTerms(
                "MarchRecall",
                "AreYouSureMarchRecallPopUp",
                () => Manager.StartMarchRecall(item, marchId, isInBattle),
                replacing: true
            );
        else
            OfferRecallItem();
    }

    /// <summary>The arena sells none.</summary>
    public static void OfferRecallItem()
    {
        if (GameManager.gameType == GameType.BattleRoyale)
            UIGeneralModal.InformTerms("MarchRecall", "YouDoNotHaveAMarchRecallItem", "ActionNotCompleted");
        else if (
            Game.Instance.Items.GetMarchRecallStoreItem() is { } offer
            && Manager.CheckIfEnoughGoldAvailable(offer.GoldCost)
        )
            UIGeneralModalWithConfirmation
                .AskTerms("MarchRecall", "NoItems", () => Manager.BuyItem(offer, 1), replacing: true)
                .CustomizeForBuyItem(Localization.Get("MarchRecall"), offer.GoldCost);
    }

    /// <param name="finished">Is told whether the server agreed.</param>
    public static void CancelOwnRally(Action<bool>? finished = null)
    {
        if (Game.Instance.Rallies.TryGetValue((uint)Game.Instance.User.Id, out var rally))
            Manager.CancelRally(rally, finished);
        else
            finished?.Invoke(false);
    }
}
