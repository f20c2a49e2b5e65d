namespace tovo.UI;

// What nothing calls now.
public abstract partial class TimerQueue
{
    public UIProgressBarGroupButton GetProgressBarGroupButton() => progressBarGroupButton;
}
