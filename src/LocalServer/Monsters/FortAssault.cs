/*
 * Fights a rally's battle at a fort and pays out for it. Arrive starts the battle against the
 * guards that the monster table gives for the fort's level. Conclude takes the outcome, adds the
 * fort's own fields to the battle report and, on a victory, removes the fort, rewards the members
 * and raises FortDefeated for them. The report is filed only after the rewards are merged into it,
 * and the base class concludes last.
 */
using Zund.LocalServer.Battles;
using Zund.LocalServer.Events;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Monsters;

/// <summary>A rally's attack on a fort. Every member gets the whole reward.</summary>
public sealed class FortAssault : Errand
{
    private static MonsterTable Table => MonsterTable.Instance;

    public override void Arrive(Expedition expedition)
    {
        var fort = expedition.Site!;
        Fighting.Begin(expedition, BattleTarget.Fort, fort.Tile.Id, [], new(0, Table.GuardsOf(fort.Level)));
    }

    public override void Conclude(Aftermath aftermath)
    {
        var (level, report) = (aftermath.Fight.Site.Level, aftermath.Describe());
        report["defender"]!["level"] = level;
        // The client takes all who are not wounded for survivors.
        report["attacker"]!["troopsInjuredAmount"] = report["attacker"]!["troopsLostAmount"]!.DeepClone();
        report["specialEvent"] = (int)aftermath.World.CurrentSeason();
        if (aftermath.IsVictory)
        {
            aftermath.RemoveTarget();
            // The index ties a fighter to his entry in the report's members array, so both must
            // keep the same order. Only index 0 is raised as the caller.
            foreach (var (index, member) in aftermath.Result.Attacker.Members.Index())
            {
                var player = aftermath.World.GetPlayer(member.Fighter.PlayerId);
                var share = Reward(player, member.Fighter.Leader, Table.Forts[level], aftermath.XpEarned[player.Id]);
                report["attacker"]!["members"]![index]!.AsObject().Merge(share);
                player.Raise(new FortDefeated(level, IsCaller: index == 0));
            }
        }
        aftermath.FileReports(report);
        base.Conclude(aftermath);
    }

    private static object Reward(Player player, Leader? leader, MonsterTable.Fort fort, long battleXp)
    {
        player.Get<Inventory>().Give(fort.Rewards);
        return new
        {
            xpEarned = battleXp + Fighters.Reward(player, leader, fort.Xp),
            loot = new { items = fort.Rewards.Select(item => new { id = item.Key, amount = item.Value }) },
        };
    }
}
