/*
 * Writes which packs are on sale and which subscriptions run. The client lists what it was sent,
 * while the server tests each pack for this player through Offers.
 */
using Zund.LocalServer.Store;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class PacksLedger : Ledger
{
    public override Entries OfClient()
    {
        Entries entries = [];
        foreach (var pack in Client.InAppPurchaseStoreItems)
            entries[$"pack {pack.ProductBackEndId}"] = "on sale";
        // Expired subscriptions are skipped, as the server gives only running ones. The last value
        // says whether a chest is waiting: not collected here, HasChest there.
        foreach (var held in Client.PlayerSubscriptions.Values.Where(held => held.IsActive))
            entries[$"subscription {held.PackId}"] = $"{(held.ExpireDate, held.Streak, !held.IsCollected)}";
        return entries;
    }

    public override Entries OfServer(Player player)
    {
        Entries entries = [];
        foreach (var pack in Pack.All.Where(pack => Offers.IsOpen(player, pack)))
            entries[$"pack {pack.Id}"] = "on sale";
        foreach (var held in Subscriptions.Running(player))
            entries[$"subscription {held.PackId}"] =
                $"{(held.FinishAt.UtcDateTime, held.Streak, held.HasChest(player.Now))}";
        return entries;
    }
}
