/*
 * Turns a finished battle into the JSON report that the client reads. Describe totals the loot and
 * calls Side once for the attackers and once for the defenders. Side takes name, place, leader and
 * bonuses from the head, adds up the troop figures over the whole side, and has Member describe
 * each fighter. Names, alliances and castles are looked up in the world when the report is made,
 * while troops, bonuses and losses come from the result.
 */
using Zund.LocalServer.Alliances;

namespace Zund.LocalServer.Battles;

/// <summary>A battle as the client's "attack" and "rally" reports read it.</summary>
public static class BattleReport
{
    /// <summary>
    /// The report's details, the same for all who took part. The caller adds what only it knows: a fort's "level", a
    /// wonder's "type", items, a leader's "xpBonus".
    /// </summary>
    /// <param name="loot">By attacker, as <see cref="Loot.Plunder"/> gives it.</param>
    public static JsonObject Describe(
        this BattleResult result,
        World world,
        Tile place,
        IReadOnlyList<Dictionary<ResourceType, long>>? loot = null
    )
    {
        // Adds up each resource over the carriers, so hauls of 30 and 20 Silver give 50. Without
        // loot it stays null, and so does the defender's resourcesLost.
        var taken = loot
            ?.SelectMany(haul => haul)
            .AggregateBy(share => share.Key, 0L, (sum, share) => sum + share.Value);
        return new JsonObject().Merge(
            new
            {
                winner = $"{result.Winner}".ToLowerInvariant(),
                battleAt = place,
                targetType = $"{result.Target}",
                attacker = Side(world, result.Attacker, place, loot),
                defender = Side(world, result.Defender, place, loot: null)
                    .Merge(new { resourcesLost = taken?.ToDictionary() }),
            }
        );
    }

    /// <summary>
    /// Loot is matched to members by position, so a list that is given needs an entry for each
    /// member, in the order of the side.
    /// </summary>
    private static JsonObject Side(
        World world,
        SideResult side,
        Tile place,
        IReadOnlyList<Dictionary<ResourceType, long>>? loot
    )
    {
        // Lost counts the wounded and the dead but not the slightly wounded: of 100 fallen with 20
        // slight, 50 wounded and 30 dead, 80 are lost.
        var (head, lost) = (side.Head, side.Sum(member => member.Lost));
        // If the head has no summary, his id and name are null and the battle's own place stands
        // in for his castle.
        var (player, leader) = (world.FindSummary(head.Fighter.PlayerId), head.Fighter.Leader);
        // At most one of hero and commander is filled: a null CommanderId means the hero, and
        // without a leader both are null.
        return new JsonObject().Merge(
            new
            {
                player?.Id,
                player?.Name,
                allianceAcronym = world.Peek<Alliance>(player?.AllianceId ?? 0)?.Acronym,
                location = player?.Castle ?? place,
                powerLost = lost.Power,
                troopsLost = lost,
                initialTroopsAmount = side.Sum(member => member.Fighter.Troops).Total,
                troopsLostAmount = lost.Total,
                troopsKilledAmount = side.Sum(member => member.Dead).Total,
                troopsInjuredAmount = side.Sum(member => member.Wounded).Total,
                troopsSlightlyWoundedAmount = side.Sum(member => member.SlightlyWounded).Total,
                hero = leader is { CommanderId: null } ? new { leader.Level, xpEarned = head.Xp } : null,
                commander = leader is { CommanderId: { } id } ? new { leader.Level, id } : null,
                // The client rates them as fractions.
                bonuses = head.Fighter.Bonuses.ToDictionary(bonus => bonus.Key, bonus => bonus.Value / 100),
                members = side.Members.Select((member, index) => Member(world, member, loot?[index])),
            }
        );
    }

    /// <summary>
    /// The "By" figures are enemies this member felled, while troopsKilled is his own loss, wounded
    /// included. Credit gives him a share of the XP even without a leader, so that case is reported
    /// as 0 here.
    /// </summary>
    private static object Member(World world, FighterResult member, Dictionary<ResourceType, long>? resources) =>
        new
        {
            player = new { id = member.Fighter.PlayerId, world.FindSummary(member.Fighter.PlayerId)?.Name },
            troopsCount = member.Fighter.Troops.Total,
            troopsLostPower = member.Lost.Power,
            troopsLostUpkeep = member.Lost.Groups.Sum(group => group.Troop.Upkeep * group.Amount),
            troopsLostAmount = member.Lost.Total,
            troopsSlightlyWoundedAmount = member.SlightlyWounded.Total,
            troopsKilledBy = member.Killed,
            troopsInjuredBy = member.Injured,
            xpEarned = member.Fighter.Leader is null ? 0 : member.Xp,
            member.Fighter.Troops,
            troopsKilled = member.Lost,
            troopsRemaining = member.Survivors,
            loot = new { resources },
        };
}
