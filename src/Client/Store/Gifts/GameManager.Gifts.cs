namespace tovo.Core;

// What the store gives away: the daily reward, the secret gift and friends' gold.
public partial class GameManager
{
    public static bool shouldShowFacebookLike { get; set; }

    /// <param name="callback">Gets whether the server gave the reward.</param>
    public void CollectDailyBonus(
        Action<bool> callback,
        bool videoAd,
        bool facebookLike = false,
        bool autoClose = false
    ) => StartRoutine(ICollectDailyBonus(callback, videoAd, facebookLike, autoClose));

    public void ShowDailyRewardModal()
    {
        if (Game.Instance.isDailyBonusAvailable && !isOnboardingActive)
            UIWindow.Show(uiWindows.dailyRewardsModal, hideLauncherWindow: false);
    }

    public void CollectSecretGift() => StartRoutine(ICollectSecretGift());

    private void OfferGiftsAfterLogIn()
    {
        uiScripts.uiCollectGoldButton.UpdateCollectGoldTimer();
        VideoAdHandler.CheckForVideoAdsCallback();
    }

    private IEnumerator ICollectDailyBonus(Action<bool> callback, bool videoAd, bool facebookLike, bool autoClose)
    {
        var response = new Response();
        yield return m_RequestManager.CollectDailyReward(response, videoAd, facebookLike, autoClose);
        UnBlockUI();
        yield return Yielders.EndOfFrame;
        if (response.Succeeded)
            Game.Instance.isDailyBonusAvailable = false;
        else
            UIGeneralModal.InformOfFailure();
        callback(response.Succeeded);
    }

    private IEnumerator ICollectSecretGift()
    {
        var (chest, response) = (uiScripts.uiSecretGift, new Response());
        BlockUI();
        yield return m_RequestManager.CollectSecretGift(response);
        UnBlockUI();
        if (!response.Succeeded)
        {
            UINotification.Instance.ShowFailure();
            yield break;
        }
        var reward = (UISecretGift.IsHalloween ? "2x" : "") + chest.RewardItem?.GetTitle();
        UINotification.Instance.Show(Localization.Get("CollectSecretGiftConfirmation"), reward, "chest_open");
        chest.Set(response.Message.GetValue("secretGift"));
    }
}
