using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Royale;

/// <summary>In the arena nothing is plundered: a castle that falls is out of the match.</summary>
internal sealed class ArenaSiege : Siege
{
    public override void Conclude(Aftermath aftermath)
    {
        var (world, victor) = (aftermath.World, aftermath.Attackers[0].Owner);
        aftermath.FileReports(aftermath.Describe());
        aftermath.Attackers.ForEach(attacker => attacker.GoHome());
        if (aftermath.IsVictory)
            Elimination.Remove(world, victor.MatchOf(), [aftermath.Fight.Site.Type], Elimination.Defeat, victor);
    }
}
