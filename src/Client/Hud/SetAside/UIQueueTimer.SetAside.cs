/*
 * Hands the current timer, which may be null, to the speed-up screen of the running game type.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIQueueTimer
{
    public void SetTimerForSpeedupWindow()
    {
        if (GameManager.gameType == GameType.MainGame)
            UIWindowSpeedup.TimerPressed = QueueTimer;
        else
            UISpeedUpItemsBattleRoyale.timerPressed = QueueTimer;
    }
}
