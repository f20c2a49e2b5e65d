namespace tovo.Items;

/// <summary>What the speed-up screen and the older windows offer for a timer.</summary>
public static class SpeedUpRules
{
    public static bool IsAnyTimerRunning =>
        GameManager.isEquipmentUpgradeInProgress
        || GameManager.isSupplyUpgradeInProgress
        || Game.Instance.RunningTimers.Any()
        || GameManager.isTrainingTroopsInProgress
        || GameManager.isResearchInProgress
        || GameManager.isDailyQuestInProgress
        || GameManager.isHealingTroopsInProgress
        || GameManager.isAllianceQuestInProgress
        || GameManager.isVipQuestInProgress
        || GameManager.Instance.PlayerMarchesInfo.Count > 0;

    public static bool OffersFreeFinish(QueueTimer? timer) => timer?.FreeSeconds != null;

    public static bool OffersVideo(QueueTimer? timer) =>
        VideoAdHandler.CanShowVideoAd()
        && VideoAdHandler.ExpectedSpeedUp(timer?.TimeLeft ?? 0) > 0
        && timer is { IsOnMap: false };

    /// <summary>The time left, less what a free finish would take off.</summary>
    public static long SecondsToCover(QueueTimer timer) => timer.TimeLeft - (timer.FreeSeconds ?? 0);

    /// <summary>How many of an owned item fit into the time left. A march item counts in per cent, so it has no such number.</summary>
    public static int MultipleUseCount(Item? item, QueueTimer? timer) =>
        item is ItemSpeedUp { Quantity: > 0 } && timer != null
            ? (int)
                Math.Clamp(
                    SecondsToCover(timer) / item.Quantity,
                    0,
                    Game.Instance.Items.GetItemsNoOwned(item.IntegerId)
                )
            : 0;
}
