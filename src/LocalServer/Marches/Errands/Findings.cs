/*
 * Composes a scout's report on a castle, a wonder or an army in the field, as JSON that grows with
 * the scout's skill. Of chooses by the kind of site, and the other methods build the sections. The
 * constants are the lowest skill at which something appears; below it the section is null. Figures
 * pass through Rated, which files them under "total" or "estimated", so the reader knows how far
 * to rely on them.
 */
using Zund.LocalServer.Battles;
using Zund.LocalServer.City;
using Zund.LocalServer.Troops;
using Zund.LocalServer.Wonders;

namespace Zund.LocalServer.Marches;

/// <summary>What a scout brings back. Each level of the research shows more, or shows it more exactly.</summary>
internal sealed class Findings(World world, int skill)
{
    /// <summary>
    /// Lies above the highest threshold, so nothing is held back at this skill.
    /// </summary>
    public const int FullSkill = 10;

    private const int SeesKinds = 2;
    private const int SeesGuests = 3;
    private const int CountsKinds = 4;
    private const int SeesHospital = 5;
    private const int SeesLeader = 6;
    private const int CountsTiers = 7;
    private const int SeesBuildings = 8;
    private const int CountsExactly = 9;

    private string Accuracy => skill >= CountsExactly ? "total" : "estimated";

    /// <param name="holder">Null for a wonder that nobody holds.</param>
    public JsonObject Of(Site site, Player? holder)
    {
        // A castle may have no guests, and a wonder may have only its guards. In any other place
        // the first march present is the army reported, so there must be at least one.
        var present = world.Open(world.Holders(site.Tile));
        return site.Kind == SiteKind.Castle
                ? OfCastle(holder!)
                    .Merge(new { reinforcements = skill >= SeesGuests && present.Count > 0 ? Guests(present) : null })
            : site.Kind == SiteKind.Wonder
                ? new JsonObject().Merge(
                    new { reinforcements = Guests(present, world.GuardsOf(world.WonderAt(site.Tile))) }
                )
            : OfArmy(holder!, present[0].March.Troops, present[0].Leader);
    }

    private static TroopSet Sum(IEnumerable<March> marches, TroopSet? others = null)
    {
        // Works on a copy, because adding the marches would otherwise change the caller's set.
        var sum = others?.Copy() ?? [];
        foreach (var march in marches)
            sum.Add(march.Troops);
        return sum;
    }

    private JsonObject OfCastle(Player holder)
    {
        var (guard, castle) = (Fighters.AtHome(holder), holder.Profile.Castle);
        // In the arena only the army is reported, without resources, buildings or wounded.
        if (castle.IsInArena)
            return OfArmy(holder, guard.Troops, guard.Leader);
        // Counts the marches gathered at this castle that follow no other march.
        var rallied = Sum(
            world
                .AllMarches()
                .Where(march => march is { Phase: MarchPhase.Rallied, FollowsId: null } && march.Target == castle)
        );
        // Leaves out what is not yet built and buildings of size 1.
        var buildings = holder
            .Get<Town>()
            .Buildings.Values.Where(building => building.Level > 0 && BuildingTable.Of(building.Type).Size > 1);
        return OfArmy(holder, guard.Troops, guard.Leader)
            .Merge(
                new
                {
                    resources = Loot.Exposed(holder),
                    rally = Group(rallied, SeesGuests),
                    injured = Group(holder.Get<Army>().Wounded, SeesHospital),
                    healing = Group(HealingArea.Patients(holder), SeesHospital),
                    buildings = skill >= SeesBuildings
                        ? buildings.Select(building => new { building.Type, building.Level })
                        : null,
                }
            );
    }

    private JsonObject OfArmy(Player holder, TroopSet troops, Leader? leader)
    {
        // Below the needed skill the leader is treated as absent. Otherwise his level goes into
        // one of two fields: commanderLevel if he has a commander id, heroLevel if not.
        var seen = skill >= SeesLeader ? leader : null;
        return new JsonObject().Merge(
            new
            {
                troops = new { count = Count(troops), details = Details(troops) },
                holder.Profile.AvatarId,
                heroLevel = seen is { CommanderId: null } ? seen.Level : (int?)null,
                seen?.CommanderId,
                commanderLevel = seen is { CommanderId: not null } ? seen.Level : (int?)null,
            }
        );
    }

    /// <summary>
    /// The highest level reached decides. Skill 7 gives tiers, 5 gives estimated numbers by kind,
    /// and 3 gives the kinds with 0 for each, which shows that they are there but not how many.
    /// Skill 1 gives null.
    /// </summary>
    private JsonObject? Details(TroopSet troops) =>
        skill >= CountsTiers ? Rated(new { tiers = Tiers(troops) })
        : skill >= CountsKinds ? Rated(new { types = Estimates.Of(Estimates.ByKind(troops)) })
        : skill >= SeesKinds
            ? new JsonObject().Merge(new { names = Estimates.ByKind(troops).ToDictionary(kind => kind.Key, _ => 0) })
        : null;

    /// <summary>
    /// Guards are added to the troops but not to the players, so a wonder held by nobody can show
    /// troops and 0 players.
    /// </summary>
    private JsonObject Guests(List<Expedition> guests, TroopSet? guards = null) =>
        Group(Sum(guests.Select(guest => guest.March), guards))
            .Merge(
                new
                {
                    players = new
                    {
                        count = guests.Count,
                        details = skill >= SeesLeader ? guests.Select(guest => guest.Owner.Profile.Name) : null,
                    },
                }
            );

    /// <summary>
    /// Null means either too little skill or no troops, and the report does not tell which.
    /// </summary>
    private JsonObject? Group(TroopSet troops, int neededSkill) =>
        skill >= neededSkill && troops.Total > 0 ? Group(troops) : null;

    private JsonObject Group(TroopSet troops) =>
        new JsonObject().Merge(
            new { count = Count(troops), details = skill >= CountsTiers ? Rated(Tiers(troops)) : null }
        );

    /// <summary>
    /// A total is given at any skill; from CountsExactly on it is the true number, before that an
    /// estimate.
    /// </summary>
    private JsonObject Count(TroopSet troops) =>
        Rated(skill >= CountsExactly ? troops.Total : Estimates.Of(troops.Total));

    private object Tiers(TroopSet troops) => skill >= CountsExactly ? troops : Estimates.Of(troops);

    private JsonObject Rated(object figures) => new() { [Accuracy] = Wire.ToJson(figures) };
}
