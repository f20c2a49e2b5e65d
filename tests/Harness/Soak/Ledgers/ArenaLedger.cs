/*
 * Compares the arena match: contenders left, size of the zone and the player's troops. Both sides
 * write nothing when the player is not in a match, so the ledger is silent outside the arena.
 */
using Zund.LocalServer.Royale;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class ArenaLedger : Ledger
{
    public override Entries OfClient()
    {
        Entries entries = [];
        // If only one side thinks that the player is still in, its numbers are compared with "0"
        // and reported.
        if (!Client.ArenaMatch.IsActive || !ArenaHelper.Instance.IsAlive)
            return entries;
        entries["arena contenders"] = $"{Client.ArenaMatch.matchMembers.Count}";
        entries["arena zone"] = $"{ArenaHelper.Instance.CurrentZone.Width}";
        entries["arena troops"] =
            $"{GameManager.Instance.arenaTroops.Sum(troop => troop.CountIn(Client.UserArenaTroops))}";
        return entries;
    }

    public override Entries OfServer(Player player) =>
        player.IsInArena()
            ? new()
            {
                ["arena contenders"] = $"{player.MatchOf().Alive.Count}",
                ["arena zone"] = $"{player.MatchOf().Current.Side}",
                ["arena troops"] = $"{player.TroopsInCastle().Total}",
            }
            : [];
}
