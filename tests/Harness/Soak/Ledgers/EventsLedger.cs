/*
 * Compares the player's points in running events and his trades in open event shops. Points are
 * worked out separately by each side, whereas the list of open shops comes from the client for
 * both.
 */
using Zund.LocalServer.Events;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class EventsLedger : Ledger
{
    public override Entries OfClient()
    {
        Entries entries = [];
        foreach (var running in Client.GameEvents.Where(found => found.IsRunningAt(Client.CurrentUtcTime)))
        {
            // Takes the player's own score, from a personal event or from the solo half of one
            // with two scopes; other events have none and are skipped.
            if (((running as UserGameEvent)?.Details ?? (running as TwoScopeGameEvent)?.SoloDetails) is { } own)
                entries[$"points in event {(int)running.GameEventType}"] = $"{own.Points}";
        }
        foreach (var offer in OpenShops.SelectMany(shop => shop.ShopItems))
            entries[$"trades of offer {offer.ID}"] = $"{offer.Purchases}";
        return entries;
    }

    public override Entries OfServer(Player player)
    {
        Entries entries = [];
        // Counts only events that rank players and that EventNews says the player knows of.
        foreach (var scored in Calendar.Running(player.Now).Where(e => e.RanksPlayers && EventNews.Knows(player, e)))
            entries[$"points in event {(int)scored.Kind}"] = $"{new Contest(player.World, scored).PointsOf(player.Id)}";
        // A shop without stored trades adds nothing, which equals the client's 0 purchases.
        foreach (
            var (offer, trades) in OpenShops.SelectMany(shop => player.Peek<FairArea.FairTrades>(shop.ID)?.Counts ?? [])
        )
            entries[$"trades of offer {offer}"] = $"{trades}";
        return entries;
    }

    private static IEnumerable<ShopEvent> OpenShops =>
        Client.ShopEvents.Where(shop => shop.IsRunningAt(Client.CurrentUtcTime));
}
