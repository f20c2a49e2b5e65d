/*
 * Attacks a castle with its owner's troops and his guests defending together. Immunity is checked
 * on sending and again on arrival, where it turns the march back instead of starting the fight.
 * Conclude plunders on a victory, reports, burns the castle and sends guests home.
 */
using Zund.LocalServer.Battles;

namespace Zund.LocalServer.Marches;

/// <summary>Attacks a castle, its lord's troops and his guests', and plunders it.</summary>
public class Siege : Errand
{
    public override void Begin(Expedition expedition)
    {
        if (expedition.CastleImmunity() is { } reason)
            Refuse(reason);
        expedition.BreakPeace("attack");
    }

    public override void Arrive(Expedition expedition)
    {
        var (world, castle) = (expedition.World, expedition.Site!);
        if (expedition.CastleImmunity() is { } reason)
            expedition.TurnBack(reason);
        else
            Fighting.Begin(
                expedition,
                BattleTarget.Player,
                castle.Type,
                world.Open(world.Holders(castle.Tile)),
                Fighters.AtHome(world.GetPlayer(castle.Type))
            );
    }

    public override void Conclude(Aftermath aftermath)
    {
        var victim = aftermath.World.GetPlayer(aftermath.Result.Defender.Head.Fighter.PlayerId);
        // Plunder runs before the reports are filed, as they need its hauls, and it loads the
        // attackers' packs as it goes.
        aftermath.FileReports(aftermath.Describe(aftermath.IsVictory ? Plunder(victim, aftermath.Attackers) : null));
        if (aftermath.IsVictory)
            CastleDefenceArea.Burn(victim);
        // A victory drives out every guest; after a defence only those with no troops left go
        // home.
        aftermath
            .Defenders.FindAll(guest => aftermath.IsVictory || guest.March.Troops.Total == 0)
            .ForEach(guest => guest.GoHome());
        base.Conclude(aftermath);
    }

    private static List<Dictionary<ResourceType, long>> Plunder(Player victim, List<Expedition> attackers)
    {
        // Each attacker's free load limits his haul. Zip pairs them by position, so the hauls must
        // keep the attackers' order.
        var hauls = Loot.Plunder(victim, attackers.ConvertAll(attacker => attacker.FreeLoad));
        foreach (var (attacker, haul) in attackers.Zip(hauls))
        {
            foreach (var (type, amount) in haul)
                attacker.March.Cargo[type] = attacker.March.Cargo.GetValueOrDefault(type) + amount;
            attacker.Owner.Raise(new CastlePlundered(haul));
        }
        return hauls;
    }
}
