namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Carries a report that has just arrived; raised in battle royale only.</summary>
    public static event Action<JsonNode?>? OnNewReport;
    public static event Action<int>? UpdateUnreadArenaReports;
    public static event Action<JsonArray>? UpdateReports;

    public void GetReports() => StartRoutine(StartGetReports());

    private IEnumerator StartGetReports()
    {
        var response = new Response();
        BlockUI();
        yield return RequestManager.Instance.GetReports(response);
        UnBlockUI();
        if (!response.Succeeded)
            UINotification.Instance.ShowRefusal(response);
        else if (response.Message.GetValue("reports") is JsonArray reports)
            UpdateReports?.Invoke(reports);
    }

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
