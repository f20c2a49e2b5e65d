/*
 * Opens the daily rewards at the end of the frame, after clearing the current window, on a routine
 * that Manager runs.
 */
namespace tovo.Accounts;

// What nothing calls now.
public sealed partial class UISelectPlayerSide
{
    public void ShowDailyRewardsModal() => Manager.StartRoutine(IShowDailyRewardsModal());

    private static IEnumerator IShowDailyRewardsModal()
    {
        yield return Wait.EndOfFrame;
        UIWindow.ShowClean(null);
        Manager.ShowDailyRewardModal();
    }
}
