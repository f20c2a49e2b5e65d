/*
 * Opens the daily rewards window if a bonus is available and no onboarding is running, and adds a
 * few small store helpers.
 */
namespace tovo.Core;

// What nothing calls now.
public partial class GameManager
{
    public static bool shouldShowFacebookLike { get; set; }

    public void LogEnterStore() => LogStoreEntry([]);

    /// <summary>
    /// Keeps the digits of any script, not just ASCII ones: "a1b23" gives "123".
    /// </summary>
    public static string GetNumbers(string text) => string.Concat(text.Where(char.IsDigit));

    public void ShowDailyRewardModal()
    {
        if (Game.Instance.isDailyBonusAvailable && !isOnboardingActive)
            UIWindow.Show(uiWindows.dailyRewardsModal, hideLauncherWindow: false);
    }
}
