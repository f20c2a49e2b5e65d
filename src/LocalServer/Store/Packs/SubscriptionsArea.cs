/*
 * Shows the client its running subscriptions, supplies their bonuses and hands out the daily
 * chest. Collect marks the UTC day and lowers the chest count, the same two fields from which
 * Subscriptions.PayMissedChests works out the chests that were not collected in time.
 */
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Store;

/// <summary>What a running subscription gives: a chest for each UTC day, and its bonuses.</summary>
public sealed class SubscriptionsArea : Area
{
    public override void Register(Registry on) => on.Route("city.cityHandler.collectDailySubscription", Collect);

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state["subscriptions"] = Wire.ToJson(
            Subscriptions
                .Running(player)
                .Select(held =>
                    held.Describe()
                        .Merge(
                            new
                            {
                                held.PackId,
                                held.FinishAt,
                                collected = !held.HasChest(player.Now),
                            }
                        )
                )
        );

    /// <summary>
    /// Bonuses grow with the streak up to their cap: value 10, increase 5 and cap 20 give 15 at
    /// streak 1, and 20 from streak 2 on.
    /// </summary>
    public override IEnumerable<KeyValuePair<BonusType, int>> Bonuses(Player player) =>
        from held in Subscriptions.Running(player)
        from bonus in held.Pack.Bonuses ?? []
        select KeyValuePair.Create(bonus.Key, held.Grown(bonus.Value.Value, bonus.Value.Increase, bonus.Value.Cap));

    private static void Collect(Request request)
    {
        var player = request.Player;
        // An ended subscription is refused here even if it has chests left; those are paid as
        // missed ones.
        var held = Subscriptions.Running(player, request.Int("packId")) ?? throw Refuse("ServerNotSubscribed");
        Require(held.HasChest(player.Now), "ServerChestAlreadyCollected");
        // From here on HasChest is false until the next UTC day, so a second claim today is
        // refused.
        held.CollectedOn = DateOnly.FromDateTime(player.Now.UtcDateTime);
        held.ChestsLeft--;

        player.Wallet.AddGold(held.GoldOfChest());
        player.Get<Inventory>().Give(held.Pack.Daily!.Items ?? []);
    }
}
