/*
 * Turns a fight into the JSON that the map shows. Publish sends it to the topic of the cell where
 * the fight stands, with a verdict once it is over. Describe reads the result, which was decided
 * beforehand, and uses RoundsShown to tell how far the map has come. Outcome is a shorter summary
 * of winner and losses, built from the result alone.
 */
using Zund.LocalServer.Battles;

namespace Zund.LocalServer.Marches;

/// <summary>A fight as the map is told of it.</summary>
internal static class FightNews
{
    public static void Publish(World world, Fight fight, BattleRound? round, bool isOver = false) =>
        world.Publish(
            [Topic.Of(fight.Site.Tile.Cell)],
            "onRefreshFight",
            _ => Describe(world, fight, round).Merge(new { result = isOver ? Verdict(fight) : null })
        );

    /// <param name="round">The client shows the losses of every record that it gets, so only a round's has any.</param>
    public static JsonObject Describe(World world, Fight fight, BattleRound? round)
    {
        // The first attacker's march must still exist, since its id and starting tile go into the
        // record.
        var (result, lead) = (fight.Result, world.Peek<March>(fight.Attackers[0])!);
        // RoundsShown is a count, so 3 rounds shown means Rounds[2]. It must already include the
        // round being published, or the remaining troops would lag behind the fallen. At 0 there
        // is no last round, and Side reports full strength.
        var last = fight.RoundsShown > 0 ? result.Rounds[fight.RoundsShown - 1] : null;
        var attacker = Side(world, result.Attacker, round?.AttackersFallen, last?.AttackersLeft)
            .Merge(
                new
                {
                    lead.Id,
                    fromMarchId = lead.Id,
                    type = fight.Type == MarchType.Rally ? "rally" : "army",
                    from = lead.Leg.From.Id,
                }
            );
        // A player's castle gets a word of its own; any other target goes by its enum name in
        // lower case.
        var defender = Side(world, result.Defender, round?.DefendersFallen, last?.DefendersLeft)
            .Merge(
                new
                {
                    id = fight.DefenderId,
                    type = result.Target == BattleTarget.Player ? "castle" : $"{result.Target}".ToLowerInvariant(),
                }
            );
        return new JsonObject().Merge(
            new
            {
                fight.Id,
                fight.Site.Tile.X,
                fight.Site.Tile.Y,
                attacker,
                defender,
            }
        );
    }

    public static object Outcome(BattleResult result) =>
        new
        {
            winner = $"{result.Winner}".ToLowerInvariant(),
            attacker = Losses(result.Attacker),
            defender = Losses(result.Defender),
        };

    /// <summary>
    /// Losses are summed over all members, but stand under the id of the side's head alone.
    /// </summary>
    private static object Losses(SideResult side) =>
        new
        {
            id = side.Head.Fighter.PlayerId,
            troopsLostAmount = side.Sum(member => member.Lost).Total,
            powerLost = side.Sum(member => member.Lost).Power,
        };

    /// <summary>
    /// Told from the attacker's point of view; a winner that is neither side counts as a retreat.
    /// </summary>
    private static string Verdict(Fight fight) =>
        fight.Result.Winner switch
        {
            Winner.Attacker => "victory",
            Winner.Defender => "defeat",
            _ => "retreat",
        };

    private static JsonObject Side(World world, SideResult side, long? fallen, long? left)
    {
        // The troops are those that entered the battle, so the initial count stays the same from
        // round to round. A side whose head has no summary gets null for its user fields.
        var (troops, head) = (side.Sum(member => member.Fighter.Troops), world.FindSummary(side.Head.Fighter.PlayerId));
        return new JsonObject().Merge(
            new
            {
                troops,
                initialTroopsCount = troops.Total,
                troopsLostCount = fallen,
                troopsRemainingCount = left ?? troops.Total,
                side.Head.Fighter.Leader?.CommanderId,
                head?.AvatarId,
                userId = head?.Id,
                userName = head?.Name,
                userAllianceId = head?.AllianceId,
                userAllianceAcronym = head is null ? null : world.AcronymOf(head),
                head?.CountryCode,
            }
        );
    }
}
