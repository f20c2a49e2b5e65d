/*
 * Compares the gifts that wait for the player: the daily reward, the secret gift and gold from
 * friends. Without a secret gift both sides write empty text.
 */
using Zund.LocalServer.Store;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class GiftsLedger : Ledger
{
    public override Entries OfClient() =>
        new()
        {
            ["daily reward"] = $"{(Client.CurrentDayInARow, Client.isDailyBonusAvailable)}",
            ["secret gift"] = $"{GameManager.Instance.uiScripts.uiSecretGift.RewardItem?.Id}",
            ["friends' gold"] = string.Join(
                ' ',
                GameManager.Instance.fbGoldReceived.Where(gift => !gift.IsExpired).Select(gift => gift.SenderId)
            ),
        };

    /// <summary>
    /// The server stores whether the reward was collected, the client whether it is available,
    /// hence the negation. Gold counts for one day after it was received, and the ids are joined in
    /// order, so both sides must list the senders alike.
    /// </summary>
    public override Entries OfServer(Player player)
    {
        var (streak, gifts) = (player.Get<DailyRewardArea.Streak>(), player.Get<FriendGoldArea.FriendGold>());
        return new()
        {
            ["daily reward"] = $"{(streak.Days, !streak.IsCollected)}",
            ["secret gift"] = $"{player.Find<SecretGiftArea.SecretGift>()?.ItemId}",
            ["friends' gold"] = string.Join(' ', gifts.Waiting.Where(id => player.Now < gifts.Received[id].AddDays(1))),
        };
    }
}
