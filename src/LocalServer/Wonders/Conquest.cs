/*
 * Takes an attack on a wonder from its start to the new garrison. Begin refuses a player whom
 * Immunity bars; Arrive asks again, as the wonder may have changed hands or status on the way, and
 * then opens the fight. Conclude files the reports, clears out defenders, hands the wonder over
 * and settles or sends back the attackers. Each check reads the world as it stands at that moment,
 * so the order of the steps matters.
 */
using Zund.LocalServer.Battles;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Wonders;

/// <summary>An army's or a rally's attack on a wonder. The winners stay as its garrison.</summary>
public sealed class Conquest : Errand
{
    public override void Begin(Expedition expedition)
    {
        if (Immunity(expedition) is { } reason)
            Refuse(reason);
        expedition.BreakPeace("attack");
    }

    public override void Arrive(Expedition expedition)
    {
        var (world, tile) = (expedition.World, expedition.March.Target);
        if (Immunity(expedition) is { } reason)
        {
            // An ally may have taken it meanwhile.
            if (IsOurs(expedition, tile))
                MoveIn(expedition.Party, tile);
            else
                expedition.TurnBack(reason);
            return;
        }
        var wonder = world.WonderAt(tile);
        var (garrisons, guards) = (world.Open(world.Holders(tile)), world.GuardsOf(wonder));
        // Guards fight under owner 0, beside any garrisons. With neither, the holder stands in
        // with an empty army; with garrisons alone, no extra fighter is needed.
        var guard =
            guards.Total > 0 ? new Fighter(0, guards)
            : garrisons.Count == 0 ? new Fighter(wonder.HolderId, []) // He left it empty, and hears of its fall.
            : null;
        Fighting.Begin(expedition, BattleTarget.Wonder, tile.Id, garrisons, guard);
    }

    public override void Conclude(Aftermath aftermath)
    {
        var (site, head, report) = (aftermath.Fight.Site, aftermath.Attackers[0], aftermath.Describe());
        report["defender"]!["type"] = site.Type;
        aftermath.FileReports(report);
        // Runs before the seizure, so IsOurs still goes by the previous holder. After a failed
        // attack, a garrison with troops left stays if its alliance holds the wonder.
        aftermath
            .Defenders.FindAll(garrison =>
                aftermath.IsVictory || garrison.March.Troops.Total == 0 || !IsOurs(garrison, site.Tile)
            )
            .ForEach(garrison => garrison.GoHome());
        // Immunity is null only for a player with an alliance, which SeizeWonder relies on.
        if (aftermath.IsVictory && Immunity(head) is null)
            head.Owner.SeizeWonder(site.Tile);
        // Also true without a seizure, if an ally holds the wonder by now.
        if (IsOurs(head, site.Tile))
            MoveIn(aftermath.Attackers, site.Tile);
        else
            base.Conclude(aftermath);
    }

    internal static string? Immunity(Expedition expedition) =>
        expedition.World.WonderAt(expedition.March.Target).Immunity(expedition.World.Summary(expedition.March.OwnerId));

    private static bool IsOurs(Expedition expedition, Tile wonder) =>
        expedition.World.WonderAt(wonder).IsHeldFor(expedition.World.Summary(expedition.March.OwnerId));

    // A rally's caller has the first claim to a place, but moves last: he would take with him whoever still followed.
    private static void MoveIn(List<Expedition> party, Tile wonder)
    {
        var room = WonderTable.Instance.GarrisonRoom - party[0].World.Holders(wonder).Sum(march => march.Troops.Total);
        List<Expedition> settlers = [];
        // Places go in party order, and one who doesn't fit blocks nobody behind him: with room
        // for 100, armies of 60, 50 and 40 leave only the 50 out.
        foreach (var member in party)
        {
            if (member.March.Troops.Total > room)
                continue;
            settlers.Add(member);
            room -= member.March.Troops.Total;
        }
        foreach (var member in Enumerable.Reverse(party))
        {
            if (settlers.Contains(member))
                Garrisoning.MoveIn(member, wonder);
            else
                member.TurnBack(Reinforcing.FoundNoRoom);
        }
    }
}
