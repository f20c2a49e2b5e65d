namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Carries a report that has just arrived; raised in battle royale only.</summary>
    public static event Action<JsonNode?>? OnNewReport;
    public static event Action<int>? UpdateUnreadArenaReports;

#pragma warning disable CS0067 // TODO(reports): raise these, and drop the pragma
    public static event Action<JsonArray>? UpdateReports;
#pragma warning restore CS0067

    private static void CountNewReport(JsonNode? report)
    {
        SoundManager.Instance.PlayMailSound();
        SetUnreadReports(Game.Instance.UnreadReports + 1);
        if (gameType == GameType.BattleRoyale)
            OnNewReport?.Invoke(report);
    }

    private static void SetUnreadReports(int count)
    {
        Game.Instance.UnreadReports = count;
        UpdateUnreadMessagesDelegates();
        UpdateUnreadArenaReports?.Invoke(count);
    }
}
