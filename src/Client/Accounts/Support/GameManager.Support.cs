/*
 * Fetches the frequently asked questions and decides when to offer the rating prompt. The
 * questions go out through a signal to whichever page listens. The three OfferRating methods test
 * their occasion and lead to RateMyAppNativePopUp, which sets the trigger before it shows the
 * window; the player's choice comes back through AnswerRating. They all depend on
 * shouldShowRateMyApp.
 */
namespace tovo.Core;

// The frequently asked questions, and when to ask for a rating.
public partial class GameManager
{
    /// <summary>
    /// The keys under which the marks are stored. With a changed key the old marks are no longer
    /// found, and occasions already used would ask again.
    /// </summary>
    private const string MonsterPromptKey = "readMonsterAttackReport";
    private const string PrizePromptKey = "readEventPrizeReport";

    private static readonly int[] MonsterLevelsToRate = [1, 2, 3, 4, 5, 6, 8, 10, 25];

    /// <summary>
    /// Quest id to the castle level reported with the prompt: quest 131 gives 7, told to the server
    /// as "CastleLevel7".
    /// </summary>
    private static readonly Dictionary<int, int> CastleLevelsToRateByQuest = new()
    {
        [31] = 3,
        [48] = 4,
        [64] = 5,
        [103] = 6,
        [131] = 7,
        [151] = 8,
        [175] = 9,
        [194] = 10,
        [411] = 15,
        [711] = 21,
        [1023] = 23,
        [1039] = 24,
    };

    /// <summary>
    /// The names become part of the trigger text sent to the server, so renaming one changes what
    /// is reported.
    /// </summary>
    public enum RateMyAppTrigger
    {
        CastleLevel,
        ReadFirstMonsterLevel,
        ReadFirstEventPrize,
    }

    /// <summary>Sent by name.</summary>
    public enum RateMyAppOption
    {
        yes,
        no,
        later,
    }

    public static Signal<JsonArray> UpdateFrequentlyAskedQuestions { get; } = new();

    /// <summary>The server allows the rating prompt, and the player has neither rated nor criticised.</summary>
    public static bool shouldShowRateMyApp { get; set; }

    public void GetFrequentlyAskedQuestions() =>
        Server.Ask(
            this,
            m_RequestManager.GetFrequentlyAskedQuestions,
            accepted: reply =>
            {
                // A reply without an array fires nothing, so listeners keep what they show.
                if (reply.GetValue("faq") is JsonArray faq)
                    UpdateFrequentlyAskedQuestions.Fire(faq);
            },
            refused: Server.Silently
        );

    public void RateMyAppNativePopUp(RateMyAppTrigger trigger, int level)
    {
        UIWindowRateMyApp.SetTrigger(trigger, level);
        ScreenManager.Show<UIWindowRateMyApp>(force: true);
    }

    public void OfferRatingForQuest(int questId)
    {
        // No mark is stored here, unlike for the reports, so only the flag and the table limit
        // this offer.
        if (shouldShowRateMyApp && CastleLevelsToRateByQuest.TryGetValue(questId, out var level))
            RateMyAppNativePopUp(RateMyAppTrigger.CastleLevel, level);
    }

    public void OfferRatingForMonsterReport(int level)
    {
        // The level is tested first, because the second test stores a mark. After a report of
        // level 5 has asked, level 3 no longer does, but 6 can; level 7 is not listed and leaves
        // the mark alone.
        if (MonsterLevelsToRate.Contains(level) && IsFirstRatingOccasion(MonsterPromptKey, level))
            RateMyAppNativePopUp(RateMyAppTrigger.ReadFirstMonsterLevel, level);
    }

    public void OfferRatingForEventPrizeReport()
    {
        // The constant mark 1 allows this prompt once. Level 0 keeps a number out of the trigger
        // text.
        if (IsFirstRatingOccasion(PrizePromptKey, 1))
            RateMyAppNativePopUp(RateMyAppTrigger.ReadFirstEventPrize, 0);
    }

    public void AnswerRating(RateMyAppOption option, string trigger)
    {
        // Only "later" leaves the flag as it was; the other answers clear it, and none can turn it
        // back on.
        shouldShowRateMyApp &= option == RateMyAppOption.later;
        StartRoutine(m_RequestManager.TrackRateMyApp(new Response(), $"{option}", trigger));
    }

    /// <summary>Whether to ask: the preference holds the highest mark that has asked before, and takes this one.</summary>
    private static bool IsFirstRatingOccasion(string preference, int mark)
    {
        if (!shouldShowRateMyApp || Preferences.GetInt(preference) >= mark)
            return false;
        // Stored before the prompt opens, so a prompt left unanswered does not return for the same
        // mark.
        Preferences.SetInt(preference, mark);
        Preferences.Save();
        return true;
    }
}
