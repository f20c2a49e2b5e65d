/*
 * Keeps one wrapped gift for each player, its item and opening time fixed at wrapping. LoggedIn
 * wraps number 0 for a player who has none, which Describe relies on, as it takes a gift for
 * granted. Collect checks the time, gives the item, wraps the next number and answers with the new
 * gift.
 */
using Zund.LocalServer.Events;
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Store;

/// <summary>A chest that opens after a while, and is followed by another.</summary>
public sealed class SecretGiftArea : Area
{
    public sealed record SecretGift(int Number, int ItemId, DateTimeOffset OpensAt);

    // The client's countdown takes its first step at once.
    private static readonly TimeSpan Leeway = TimeSpan.FromSeconds(3);

    public override void Register(Registry on) => on.Route("city.cityHandler.collectSecretGift", Collect);

    public override void LoggedIn(Player player)
    {
        if (player.Find<SecretGift>() is null)
            Wrap(player, number: 0);
    }

    public override void DescribeInitialState(Player player, JsonObject state) => state.Merge(Describe(player));

    private static void Wrap(Player player, int number)
    {
        var table = GiftTable.Instance;
        // Beyond the end of the table its last wait repeats: with 3 entries, gift number 5 uses
        // the entry at index 2.
        var minutes = table.SecretMinutes[Math.Min(number, table.SecretMinutes.Length - 1)];
        player.Set(
            new SecretGift(number, new Dice(player.Id, number).Pick(table.Secret), player.Now.AddMinutes(minutes))
        );
    }

    private static object Describe(Player player)
    {
        var gift = player.Find<SecretGift>()!;
        return new
        {
            secretGift = new
            {
                itemId = $"{gift.ItemId}",
                timeLeft = (int)Math.Max(0, Math.Ceiling((gift.OpensAt - player.Now).TotalSeconds)),
            },
        };
    }

    private static object Collect(Request request)
    {
        var (player, gift) = (request.Player, request.Player.Find<SecretGift>());
        // Without a gift the comparison with null is false and the request is refused, so the gift
        // is not null below.
        Require(player.Now + Leeway >= gift?.OpensAt, "ServerGiftStillClosed");
        player.Get<Inventory>().Give(gift!.ItemId, player.World.CurrentSeason() == Season.Halloween ? 2 : 1);
        Wrap(player, gift.Number + 1);
        player.Raise(new SecretGiftOpened());
        return Describe(player);
    }
}
