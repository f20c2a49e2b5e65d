/*
 * Compares what the alliance holds in common: gifts, warehouse and research. The server's side
 * reads the alliance's records by its id, and falls back to empty ones when the player has no
 * alliance or nothing is stored.
 */
using Zund.LocalServer.Alliances;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class AllianceTreasuryLedger : Ledger
{
    public override Entries OfClient()
    {
        // The amounts are widened to long before they are summed, so a full warehouse cannot
        // overflow an int.
        Entries entries = new()
        {
            ["gifts waiting"] = $"{Client.AvailableAllianceGifts}",
            ["gift level"] = $"{Client.AllianceGiftLevel} + {Client.AllianceGiftPointsCurrent}",
            ["warehouse"] = $"{Client.AllianceResearchCurrentResources.Values.Sum(amount => (long)amount)}",
            ["recommended research"] = $"{(int)Client.RecommendedAllianceResearchType}",
            ["running alliance research"] = $"{Client.AllianceResearchInProgress?.ResearchType}",
        };
        foreach (var (type, research) in Client.AllianceResearchDefinitions)
        {
            // At the highest level the client's points are written as 0, whatever it still holds,
            // so the server's points have to be 0 there too.
            var points = research.Player.ResearchAtMaxLevel ? 0 : research.Player.CurrentResearchPoints;
            entries[$"alliance research {type}"] = $"{research.Player.CurrentLevel} + {points}";
        }
        return entries;
    }

    public override Entries OfServer(Player player)
    {
        var (world, alliance) = (player.World, player.PeekAlliance());
        // Without an alliance the id is 0; where no record is found under it, new() supplies an
        // empty one, so the entries below need no special case.
        var id = alliance?.Id ?? 0;
        var (studies, warehouse) = (world.Peek<Studies>(id) ?? new(), world.Peek<Warehouse>(id) ?? new());
        Entries entries = new()
        {
            ["gifts waiting"] =
                $"{(alliance is null ? 0 : player.Peek<GiftBox>()?.Gifts.Count(gift => gift.Waits(player.Now)) ?? 0)}",
            ["gift level"] = $"{alliance?.GiftLevel ?? 0} + {alliance?.GiftPoints ?? 0}",
            ["warehouse"] = $"{warehouse.Stock.Values.Sum() + warehouse.Loyalty}",
            ["recommended research"] = $"{studies.Recommended ?? 0}",
            ["running alliance research"] = $"{world.Timers.Find(AllianceResearchArea.Timer, id)?.Details["type"]}",
        };
        // A research with no progress reads "0 + 0", which is not the "0" of a missing entry, so
        // both sides must list the same research types.
        foreach (var type in AllianceResearchTable.Instance.Researches.Keys)
            entries[$"alliance research {type}"] = $"{studies.Of(type).Level} + {studies.Of(type).Points}";
        return entries;
    }
}
