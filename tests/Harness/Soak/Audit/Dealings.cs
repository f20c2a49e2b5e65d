using static Zund.Harness.Goods;

namespace Zund.Harness;

/// <summary>
/// The routes and timers that may give or take goods without announcing how many. Every other one must leave them as
/// they were, and none may give or take soldiers.
/// </summary>
internal static class Dealings
{
    private static readonly (Goods Gives, Goods Takes, string Causes)[] Table =
    [
        (Wealth, None, "useItem useItems"),
        (Wealth, None, "collectQuest collectDailyQuest collectAllianceQuest collectVipQuest"),
        (Wealth, None, "collectDailyTask collectThresholdChest dailyTasks"),
        (
            Gold | Items,
            None,
            "collectGift collectAllGifts validateTransaction collectDailySubscription validate collect"
        ),
        (
            Items,
            None,
            "initGame dailyRewardRenews collectDailyBonus collectSecretGift claimItemsFromSystemMessage helpVillage"
        ),
        (Gold, None, "collectGoldReceived"),
        (None, Resources, "startTrain startMarch routeMarch upgradeEquipment upgradeSupply"),
        (None, Resources | Items, "startUpgrade startResearch start"),
        (None, Resources | Gold, "startHeal donateToResearch"),
        (None, Wealth, "instantBuild instantResearch instantDemolish"),
        (None, Gold, "hireKnight unlockPreset refresh"),
        (None, Items, "useSkin upgradeTalent create"),
        (Items, Items, "collectShopItems fairCloses"),
    ];

    private static readonly Dictionary<string, (Goods Gives, Goods Takes)> ByCause = (
        from row in Table
        from cause in row.Causes.Split(' ')
        select (cause, (row.Gives, row.Takes))
    ).ToDictionary();

    /// <param name="cause">A route, of which only the last part counts, or a timer's kind.</param>
    public static (Goods Gives, Goods Takes) Of(string cause) => ByCause.GetValueOrDefault(cause.Split('.')[^1]);
}
