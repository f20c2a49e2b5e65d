/*
 * Compares the player's place in the alliance, the guests in the embassy, the open requests for
 * help and the troops garrisoned elsewhere. Requests and garrisons get one entry each, so one that
 * a side lacks is reported by its own name.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Marches;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class AllianceLedger : Ledger
{
    public override Entries OfClient()
    {
        Entries entries = new()
        {
            ["alliance"] = $"{Client.User.AllianceId} rank {Client.User.AllianceRank}",
            ["alliance points"] = $"{Client.AlliancePoints}",
            ["embassy guests"] = $"{Client.EmbassyDetails?.TotalReinforcementsReceived.Value ?? 0}",
        };
        // Only the presence of a request is compared: the value is the same word on both sides,
        // and a missing one reads as "0".
        foreach (var request in Client.getHelpRequests())
            entries[$"help for {request.Int("userId")} {request.Text("type")}"] = "asked";
        foreach (var garrison in Client.ActiveReinforcements.Values)
            entries[$"garrison at {garrison.GridPosition.X},{garrison.GridPosition.Y}"] = $"{garrison.Troops}";
        return entries;
    }

    public override Entries OfServer(Player player)
    {
        var (world, membership) = (player.World, player.Get<Membership>());
        // No alliance is written as 0, to match the client's number.
        Entries entries = new()
        {
            ["alliance"] = $"{membership.AllianceId ?? 0} rank {membership.Rank}",
            ["alliance points"] = $"{membership.Points}",
            ["embassy guests"] = $"{world.Holders(player.Profile.Castle).Sum(guest => guest.Troops.Total)}",
        };
        foreach (var request in HelpArea.Awaiting(player))
            entries[$"help for {request.UserId} {request.Type}"] = "asked";
        // Marches in other phases are left out. The target's text has to read "x,y", as the
        // client's key does, or each garrison would be reported twice.
        foreach (var garrison in world.MarchesOf(player.Id).Where(march => march.Phase == MarchPhase.Garrisoned))
            entries[$"garrison at {garrison.Target}"] = $"{garrison.Troops.Total}";
        return entries;
    }
}
