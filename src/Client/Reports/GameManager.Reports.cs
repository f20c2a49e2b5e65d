/*
 * Asks the server for the list of reports, takes in those it pushes, and hands both on through
 * static signals. CountNewReport is bound to the push; it updates the unread count before it fires
 * the report, so listeners find the new count in place.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Carries a report that has just arrived; raised in battle royale only.</summary>
    public static Signal<JsonNode?> OnNewReport { get; } = new();

    /// <summary>Carries every report that arrives, wherever the player is.</summary>
    public static Signal<JsonNode?> OnReportReceived { get; } = new();
    public static Signal<int> UpdateUnreadArenaReports { get; } = new();
    public static Signal<JsonArray> UpdateReports { get; } = new();

    /// <summary>
    /// The list does not come back to the caller but goes out through UpdateReports; a reply
    /// without a "reports" array fires nothing.
    /// </summary>
    public void GetReports(bool loader = true) =>
        Server.Ask(
            this,
            m_RequestManager.GetReports,
            accepted: reply =>
            {
                if (reply.GetValue("reports") is JsonArray reports)
                    UpdateReports.Fire(reports);
            },
            loader: loader
        );

    private void BindReportPushes() => OnPush("onNewReport", CountNewReport);

    private static void CountNewReport(JsonNode? report)
    {
        SoundManager.Instance.PlayMailSound();
        // The arena lists and counts its own alone.
        if (gameType == GameType.BattleRoyale && !UIBattleRoyaleReports.IsOfThisMatch(report.GetValue("report")))
            UnreadMessagesBeforeArena++;
        // The total grows for every report, also for one that has just been added to the count
        // from before the arena.
        SetUnreadReports(Game.Instance.UnreadReports + 1);
        OnReportReceived.Fire(report);
        if (gameType == GameType.BattleRoyale)
            OnNewReport.Fire(report);
    }

    private static void SetUnreadReports(int count)
    {
        Game.Instance.UnreadReports = count;
        UpdateUnreadMessagesDelegates();
        UpdateUnreadArenaReports.Fire(count);
    }

    /// <summary>
    /// Takes the count as it stands, to which CountNewReport adds what arrives from outside the
    /// match.
    /// </summary>
    private static partial void RememberUnreadReports() => UnreadMessagesBeforeArena = Game.Instance.UnreadReports;
}
