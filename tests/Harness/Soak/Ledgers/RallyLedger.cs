/*
 * Writes the rallies the player knows of. Friendly ones carry their troops, number of members and
 * whether he takes part; enemy ones are only marked as known. The server derives both groups from
 * Told.
 */
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;
using ServerRally = Zund.LocalServer.Marches.Rally;

namespace Zund.Harness;

internal sealed class RallyLedger : Ledger
{
    public override Entries OfClient()
    {
        var entries = Client.DefensiveRallies.Values.ToDictionary(rally => $"enemy rally {rally.ID}", _ => "known");
        foreach (var rally in Client.Rallies.Values)
            entries[$"rally {rally.ID}"] = $"{(rally.TroopsRallied, rally.Members.Count, rally.CountsAsMarch)}";
        return entries;
    }

    public override Entries OfServer(Player player)
    {
        Entries entries = [];
        // Told holds the players who were told of the rally: true means they see its details,
        // false that they know it as an enemy's.
        foreach (var rally in player.World.PeekAll<ServerRally>().Where(rally => rally.Told.ContainsKey(player.Id)))
        {
            var isMember = rally.Marches(player.World).Exists(march => march.OwnerId == player.Id);
            // The key uses the owner's id, which must equal the client's rally ID.
            if (rally.Told[player.Id])
                entries[$"rally {rally.OwnerId}"] = $"{(rally.Troops(player.World), rally.MarchIds.Count, isMember)}";
            else
                entries[$"enemy rally {rally.OwnerId}"] = "known";
        }
        return entries;
    }
}
