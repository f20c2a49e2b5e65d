/*
 * Checks after each commit that no player's goods changed without a reason. Registered handlers
 * collect events in a shared list until Committed arrives; Audit then recounts each player through
 * Holdings.Of and hands the old and new counts to Compare. Compare adds what the events state
 * exactly to the old count, gathers from Book and Dealings which kinds may drift freely, and logs
 * the rest. The new count then becomes the base for the next audit, and the event list is emptied.
 */
using Zund.LocalServer;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using Zund.LocalServer.Map;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Monsters;
using Zund.LocalServer.Store;
using Zund.LocalServer.Troops;
using Zund.LocalServer.Wonders;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

/// <summary>
/// Counts every human's <see cref="Holdings"/> after each transaction, and logs an error when something was made or
/// lost: when they differ from the last count by more than the transaction's events and its <see cref="Dealings"/> explain.
/// </summary>
public sealed class Auditor : Area
{
    /// <summary>
    /// The last count by player id. Compare changes these books in place, which does no harm
    /// because Audit replaces them straight afterwards.
    /// </summary>
    private readonly Dictionary<int, Holdings> _counted = [];
    /// <summary>
    /// What was raised since the last audit, with the world it came from and the player it is
    /// booked to.
    /// </summary>
    private readonly List<(World World, int PlayerId, object Event)> _events = [];

    public override void Register(Registry on)
    {
        on.Event<object>((player, happened) => _events.Add((player.World, player.Id, happened)));
        // A tax is an event of the world and names no player, so it is booked to whoever holds the
        // king's title when it is raised.
        on.WorldEvent<KingsTaxLevied>(
            (world, tax) => _events.Add((world, world.HolderOfTitle(tax.KingdomId, Court.King), tax))
        );
        on.WorldEvent<Committed>((world, committed) => Audit(world, committed.Cause));
    }

    /// <summary>Books what an event says exactly, and gives the goods that it lets rise or fall by any amount.</summary>
    private static (Goods Gives, Goods Takes) Book(Holdings books, object happened)
    {
        // Run for its side effects on the books; the result is the same object and is dropped.
        // Order matters: a gold field must be caught before the general field arm, which would
        // cast its type to a resource.
        _ = happened switch
        {
            TroopsTrained trained => books.AddTroops(trained.Troop, trained.Amount),
            VillageVisited visit => books.AddTroops(visit.Recruits),
            BattleFought { Place.IsInArena: false } battle => books.AddTroops(battle.Own.Dead, sign: -1),
            ResourcesCollected harvest => books.AddResource(harvest.Type, harvest.Amount),
            FieldGathered { Field.Type: Site.GoldField } harvest => books.AddGold(harvest.Amount),
            FieldGathered { Field.Tile.IsInArena: false } harvest => books.AddResource(
                (ResourceType)harvest.Field.Type,
                harvest.Amount
            ),
            CastlePlundered raid => books.AddResources(raid.Loot),
            KingsTaxLevied tax => books.AddResources(tax.Resources),
            ItemsBought deal => books.AddItem(deal.Item.Id, deal.Amount).AddGold(-deal.Gold),
            AllianceItemsBought deal => books.AddItem(deal.Item.Id, deal.Amount),
            ItemUse { Item.Free: false } use => books.AddItem(use.Item.Id, -use.Amount),
            Awarded award => books.AddItems(award.Items).AddGold(award.Gold),
            _ => books,
        };
        // Here the event tells that goods moved but not how many, so only kinds are returned. A
        // market deal lets items rise and gold fall; the default allows neither.
        return happened switch
        {
            MonsterDefeated or FortDefeated or FieldGathered { Field.Tile.IsInArena: true } => (
                Goods.Items,
                Goods.None
            ),
            MarketDealMade => (Goods.Items, Goods.Gold),
            AllianceJoined => (Goods.Gold, Goods.None),
            ResourcesDelivered or TargetScouted => (Goods.None, Goods.Resources),
            _ => default,
        };
    }

    private void Audit(World world, string? cause)
    {
        // The others are those of a transaction that was refused.
        _events.RemoveAll(raised => raised.World != world);
        foreach (var player in world.Players)
        {
            var holdings = Holdings.Of(player);
            // Without a cause, or at a player's first count, there is nothing to compare, and the
            // holdings are only recorded.
            if (cause != null && _counted.TryGetValue(player.Id, out var books))
                Compare(player, books, holdings, cause);
            // Taking the found count as the new base means that a discrepancy is logged once and
            // not again at each later commit.
            _counted[player.Id] = holdings;
        }
        _events.Clear();
    }

    private void Compare(Player player, Holdings books, Holdings found, string cause)
    {
        // The leeway starts with what the cause itself allows, and the player's events can only
        // widen it.
        var (gives, takes) = Dealings.Of(cause);
        foreach (var (_, id, happened) in _events)
        {
            // The var pattern always matches, so this branch hangs on the id alone, and Book runs
            // only for the player's own events. The later branches see other players' events: the
            // receiver of a delivery gains exactly what was sent, and a plundered defender loses
            // the raider's loot.
            if (id == player.Id && Book(books, happened) is var leeway)
                (gives, takes) = (gives | leeway.Gives, takes | leeway.Takes);
            else if (happened is ResourcesDelivered trade && trade.ReceiverId == player.Id)
                books.AddResources(trade.Resources);
            else if (happened is CastlePlundered raid && HasLostCastle(player))
                books.AddResources(raid.Loot, sign: -1);
        }
        // A prize or a purchase that is of no use under these leaders is exchanged, piece for piece.
        if (
            _events.Exists(raised => raised.Event is Awarded or ItemsBought or AllianceItemsBought)
            && books.Total(Goods.Items) == found.Total(Goods.Items)
        )
            (gives, takes) = (gives | Goods.Items, takes | Goods.Items);
        // The union is needed because a good may stand on one side only, as when the last of an
        // item is used up or a first one arrives.
        foreach (var good in books.Keys.Union(found.Keys))
        {
            // With 100 in the books, finding 130 gives 30, which needs the kind among the gives;
            // finding 70 gives -30, which needs it among the takes.
            var surplus = found.GetValueOrDefault(good) - books.GetValueOrDefault(good);
            if (surplus != 0 && !(surplus > 0 ? gives : takes).HasFlag(good.Kind))
                Serilog.Log.Error(
                    "{Cause:l} {Verb:l} {Amount} {Good:l} of player {Id}",
                    cause,
                    surplus > 0 ? "made" : "lost",
                    Math.Abs(surplus),
                    good.Name,
                    player.Id
                );
        }
    }

    /// <summary>
    /// CastlePlundered is not asked who was robbed; the defender is found through a battle in the
    /// same batch of events.
    /// </summary>
    private bool HasLostCastle(Player player) =>
        _events.Exists(raised =>
            raised.Event is BattleFought battle && battle.Result.Defender.Head.Fighter.PlayerId == player.Id
        );
}
