using static tovo.City.ResearchTypes.Type;

namespace tovo.Troops;

/// <summary>What the training screen and the barracks window agree on.</summary>
public static class TrainingRules
{
    private const int FirstResearchedTier = 2;

    /// <summary>By tier, then by kind.</summary>
    private static readonly ResearchTypes.Type[][] Unlocks =
    [
        [Military_Pikemen, Military_Longbowmen, Military_HeavyCavalry, Military_Ballista],
        [Military_ArmoredSwordsmen, Military_Crossbowmen, Military_Templars, Military_Catapult],
        [Military_RoyalGuard, Military_Musketeers, Military_WarElephants, Military_Trebuchet],
    ];

    /// <summary>The troops at home, of every kind and tier that can be trained.</summary>
    public static long TotalTroops => GameManager.Instance.troops.Sum(troop => troop.CountAtHome());

    public static uint CountAtHome(this Troop troop) => troop.CountIn(Game.Instance.UserTroops.Value);

    public static bool IsLocked(this Troop troop) =>
        troop is { Tier: >= FirstResearchedTier and <= Troop.MaxMainGameTier, Type: >= 1 and <= TroopTypes.SIEGE }
        && !Game.Instance.HasResearch((int)Unlocks[troop.Tier - FirstResearchedTier][troop.Type - 1]);

    public static string TrainingTimeText(this Troop troop, uint amount) =>
        Utils.FormatTime(Game.Instance.Bonuses.GetTrainingRealTime((int)(amount * troop.TimeNeededToTrain)));

    /// <summary>The largest batch that the barracks hold and the stock pays for. One can always be chosen, to show what is missing.</summary>
    public static uint LargestPaidBatch(this Troop troop) =>
        (uint)Math.Min(Game.Instance.TrainCapacity, Math.Max(1, troop.TrainCost.TimesPaidBy(ResourceBill.Stock)));

    public static void ReportOpening() => MetricsManagerHandler.Log_ActionCityView("Train", "Open Train Window");

    public static void OfferResearch() =>
        UIGeneralModalWithConfirmation.AskTerms(
            "CantTrainTroops",
            "TroopsNeedResearch",
            () => GameManager.Instance.uiScripts.uiResearchTrees.SetResearchCategory(ResearchTypes.Category.Military)
        );
}
