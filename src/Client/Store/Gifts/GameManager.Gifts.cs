/*
 * Sends the requests for the daily reward and the secret gift, and on acceptance updates the
 * game's state or the HUD's present.
 */
namespace tovo.Core;

// What the store gives away: the daily reward, the secret gift and friends' gold.
public partial class GameManager
{
    /// <param name="callback">Gets whether the server gave the reward.</param>
    public void CollectDailyBonus(
        Action<bool> callback,
        bool videoAd,
        bool facebookLike = false,
        bool autoClose = false
    ) =>
        Server.Ask(
            this,
            response => m_RequestManager.CollectDailyReward(response, videoAd, facebookLike, autoClose),
            accepted: _ => Game.Instance.isDailyBonusAvailable = false,
            refused: UIGeneralModal.InformOfRefusal,
            answered: callback
        );

    public void CollectSecretGift() =>
        Server.Ask(this, m_RequestManager.CollectSecretGift, accepted: ReceiveSecretGift, loader: true);

    private void OfferGiftsAfterLogIn()
    {
        uiScripts.uiCollectGoldButton.UpdateCollectGoldTimer();
        VideoAdHandler.CheckForVideoAdsCallback();
    }

    /// <summary>
    /// The old reward's name has to be read before chest.Set, which replaces RewardItem with the
    /// next gift.
    /// </summary>
    private void ReceiveSecretGift(JsonNode reply)
    {
        var chest = uiScripts.uiSecretGift;
        var reward = chest.RewardItem?.GetTitle() ?? "";
        // On Halloween the message names the reward with a count of 2.
        if (UISecretGift.IsHalloween)
            reward = Utils.NameCount(reward, 2);
        UINotification.Instance.Show(Localization.Get("CollectSecretGiftConfirmation"), reward, "chest_open");
        // Starts the next countdown; a reply without a gift record hides the present.
        chest.Set(reply.GetValue("secretGift"));
    }
}
