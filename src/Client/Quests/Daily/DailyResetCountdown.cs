/*
 * Works out on each update the seconds left until one day after dailyTasksStartTime and writes
 * them to the label.
 */
namespace tovo.Quests;

/// <summary>On a label: counts down to the server's midnight, and then asks for the new day's tasks.</summary>
public sealed class DailyResetCountdown : Component
{
    /// <summary>
    /// The whole second written last, so the text is not rebuilt on each update. No remaining time
    /// equals -1, which forces a write after enabling.
    /// </summary>
    private int lastTimeSet = -1;

    private static GameManager Manager => GameManager.Instance;
    private static DateTime resetDateTime => Manager.dailyTasksStartTime.AddDays(1);

    public void UpdateTime()
    {
        var remaining = (resetDateTime - Game.Instance.CurrentUtcTime).TotalSeconds;
        if (remaining < 0)
        {
            // Moving the start first makes the remainder positive again, so the next update does
            // not send the request once more.
            Manager.SetDailyTasksStartTime();
            Manager.ResetDailyTasks();
        }
        else if ((int)remaining != lastTimeSet)
        {
            lastTimeSet = (int)remaining;
            if (Localization.GetOrEmpty("DailyTasksRefreshTimer") is not "" and var text)
                Node.Require<Label>().Text = text.Replace("{TIME}", Utils.FormatTime(lastTimeSet));
        }
    }

    protected override void OnEnabled() => lastTimeSet = -1;

    protected override void OnUpdate() => UpdateTime();
}
