/*
 * Writes the player's marches, armies, gatherings and the marches coming at him, with their types
 * and troop totals. The client keeps these in separate lists; the server has one set of marches,
 * which OfServer sorts by phase and battle to arrive at the same keys.
 */
using Zund.LocalServer.Marches;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class MarchLedger : Ledger
{
    public override Entries OfClient()
    {
        var manager = GameManager.Instance;
        Entries entries = new() { ["march timers"] = $"{Client.MarchTimers.Count}" };
        foreach (var march in manager.PlayerMarchesInfo)
            entries[$"march {march.MarchID}"] = $"{((int)march.MarchType, march.TrData.totalTroopsCount)}";
        // An army without troop data gives an empty text, which differs from a total of 0.
        foreach (var army in manager.PlayerArmiesInfo)
            entries[$"army {army.ID}"] = $"{army.TrData?.totalTroopsCount}";
        foreach (var gathering in manager.PlayerGatheringsInfo)
            entries[$"{MarchPhase.Gathering} {gathering.gatheringId}"] = $"{gathering.TrData?.totalTroopsCount}";
        foreach (var incoming in manager.PlayerIncomingMarches)
            entries[$"incoming {incoming.Id}"] = $"{(int)incoming.MarchType}";
        return entries;
    }

    public override Entries OfServer(Player player)
    {
        // A lookup yields an empty group for a phase that no march is in, so the loops below need
        // no check.
        var marches = player.World.MarchesOf(player.Id).ToLookup(march => march.Phase);
        // One that has arrived, and fights or waits for its turn, has no timer.
        Entries entries = new()
        {
            ["march timers"] = $"{marches[MarchPhase.Moving].Count(march => march.Leg.EndsAt > player.Now)}",
        };
        // A moving march that is in battle is an army to the client, and is written without its
        // type.
        foreach (var march in marches[MarchPhase.Moving])
            if (march.IsInBattle)
                entries[$"army {march.Id}"] = $"{march.Troops.Total}";
            else
                entries[$"march {march.Id}"] = $"{((int)march.Type, march.Troops.Total)}";
        foreach (var march in marches[MarchPhase.Gathering])
            entries[$"{march.Phase} {march.Id}"] = $"{march.Troops.Total}";
        // Searches the marches of the whole world, because an incoming one belongs to somebody
        // else; Warned names the players who were told of it.
        foreach (var march in player.World.AllMarches().Where(march => march.Warned.Contains(player.Id)))
            entries[$"incoming {march.Id}"] = $"{(int)march.Type}";
        return entries;
    }
}
