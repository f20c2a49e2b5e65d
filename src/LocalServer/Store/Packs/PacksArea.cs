using Zund.LocalServer.Items;

namespace Zund.LocalServer.Store;

/// <summary>Offers the packs, and credits each payment for one exactly once.</summary>
public sealed class PacksArea : Area
{
    private const string Timer = "storeRefresh";

    /// <summary>A payment that has been credited. The world keeps one for each token, whoever sent it.</summary>
    public sealed class Credit
    {
        public int PlayerId { get; set; }
    }

    public override void Register(Registry on)
    {
        on.Route("city.paymentsHandler.validateTransaction", Validate);
        on.Timer(Timer, (player, _) => Refresh(player));
    }

    public override void Configure(JsonObject config) =>
        config.Merge(
            new
            {
                storePacks = Pack.All.ToDictionary(pack => pack.Id, pack => pack.Describe()),
                storePacksExternalIds = Pack.All.Select(pack => new
                {
                    internalId = pack.Id,
                    android = pack.Product,
                    isSubscription = pack.Renews ? true : (bool?)null,
                }),
            }
        );

    public override void LoggedIn(Player player) => Refresh(player);

    private static object Validate(Request request)
    {
        var payment = Payment.Read(request);
        // The client sends what was left over, whichever of its kingdoms is open by then.
        var player =
            payment.Buyer is { } buyer && request.World.HumanIds.Contains(buyer)
                ? request.World.GetPlayer(buyer)
                : request.Player;
        var isRepeat = request.World.Find<Credit>(payment.Token) != null;
        if (!isRepeat)
        {
            request.World.Get<Credit>(payment.Token).PlayerId = player.Id;
            Give(player, payment.Pack);
        }
        return new
        {
            details = new[] { new { packId = payment.Pack.Id, errorMessage = isRepeat ? "Already validated" : null } },
        };
    }

    private static void Give(Player player, Pack pack)
    {
        player.Wallet.AddGold((pack.Gold ?? 0) + (pack.GoldBonus ?? 0));
        player.Get<Inventory>().Give(pack.Items ?? []);
        if (pack.Daily != null)
            Subscriptions.Extend(player, pack);
        Offers.Count(player, pack);
        Refresh(player);
        player.Raise(new PackBought(pack));
    }

    // Only the packs make the client redraw its store, so they go last.
    private static void Refresh(Player player)
    {
        // One report tells of all his days away, dated when he is back. So none comes while they pass or are caught up with.
        if (player.IsOnline && player.Now.UtcDateTime.Date == player.World.Present.UtcDateTime.Date)
            Subscriptions.PayMissedChests(player);
        Subscriptions.Announce(player);
        Offers.Announce(player);
        player.Timers.Restart(Timer, NextChange(player, player.World.Present) - player.Now);
    }

    // Counted from the present, so that a month away is caught up with in one step.
    private static DateTimeOffset NextChange(Player player, DateTimeOffset now) =>
        Pack
            .All.Select(pack => pack.Sale?.NextChange(player, now))
            .OfType<DateTimeOffset>()
            .Concat(Subscriptions.Running(player).Select(held => held.FinishAt.AddSeconds(1)).Where(end => end > now))
            .Append(new DateTimeOffset(now.UtcDateTime.Date.AddDays(1), TimeSpan.Zero))
            .Min();
}
