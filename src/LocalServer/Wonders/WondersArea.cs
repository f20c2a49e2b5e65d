/*
 * Sets up the wonders and connects them to the rest of the server. Register hands over the
 * handlers for attacks, rallies, reinforcements, scouting, timers, tile records and departures
 * from an alliance, and Started gives a record to each wonder in the settled kingdoms that has
 * none. The world keeps these Wonder records under their tiles' ids; the methods here look them up
 * when called and leave changes of holder to Occupation. Lords weigh an attack in GoConquering and
 * a rally in Goal.Tempts, both against PowerToTake.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Battles;
using Zund.LocalServer.City;
using Zund.LocalServer.Events;
using Zund.LocalServer.Map;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Royale;

namespace Zund.LocalServer.Wonders;

/// <summary>The wonders, which alliances fight for and hold for their bonuses.</summary>
public sealed class WondersArea : Area
{
    /// <summary>A lord attacks only with this many times the defenders' power.</summary>
    private const double LordsOdds = 1.5;

    private static WonderTable Table => WonderTable.Instance;

    public override void Register(Registry on)
    {
        on.Errand(MarchType.Attack, SiteKind.Wonder, new Conquest());
        on.Rally(SiteKind.Wonder, new Goal(), new Conquest());
        on.Errand(MarchType.Reinforce, SiteKind.Wonder, new Garrisoning());
        on.Errand(MarchType.Scout, SiteKind.Wonder, new Spying());
        on.WorldTimer(Occupation.TimerKind, Occupation.OnTimer);
        on.TileRecord(SiteKind.Wonder, Show);
        on.Event<AllianceLeft>(PassOn);
        on.LordDeed(
            "seizeWonder",
            every: TimeSpan.FromMinutes(20),
            (lord, human) => Lords.Countrymen(lord, human) && lord.AllianceRank >= Membership.OfficerRank,
            (lord, _) => GoConquering(lord)
        );
    }

    /// <summary>
    /// Sends pairs of a type's id and its data. Troops is worked out from the type's tier and
    /// guards, so the client needs no table of its own for them.
    /// </summary>
    public override void Configure(JsonObject config) =>
        config["wonders"] = Wire.ToJson(
            Table.Types.Select(kind => new object[] { kind.Key, new { kind.Value.Troops, kind.Value.Bonuses } })
        );

    public override void Started(World world)
    {
        // A wonder that already has a record is passed over, since founding it again would wipe
        // its holder and seal it anew.
        foreach (var site in Kingdom.Settled.SelectMany(Land.WondersOf))
            if (world.Peek<Wonder>(site.Tile.Id) is null)
                Found(world, site);
    }

    // In a kingdom that he has left for good nobody could relieve him. From a match in the arena he comes back.
    public override void BeforeCommit(Player player)
    {
        var (world, homeland) = (player.World, Allegiance.Of(player).Kingdom.Id);
        // During a match the castle that counts is the contender's home, not the one in his
        // profile.
        var castle = player.Peek<Contender>()?.Home ?? player.Profile.Castle;
        // With a homeland of 3 and a castle in 5, he keeps wonders in 3 and 5 and gives back one
        // in 7. FindAll completes the list before GiveBack changes a record.
        foreach (var wonder in world.PeekAll<Wonder>().FindAll(wonder => wonder.HolderId == player.Id))
            if (wonder.Site.Tile.KingdomId is var id && id != castle.KingdomId && id != homeland)
                Occupation.GiveBack(world, wonder.Site.Tile);
    }

    /// <summary>
    /// Bonuses are not summed: two wonders that grant the same type yield two pairs. The check of
    /// HolderId keeps out wonders that nobody holds.
    /// </summary>
    public override IEnumerable<KeyValuePair<BonusType, int>> AllianceBonuses(World world, int allianceId) =>
        from wonder in world.PeekAll<Wonder>()
        where wonder.AllianceId == allianceId && wonder.HolderId > 0
        from bonus in Table.Types[wonder.Site.Type].Bonuses
        select bonus;

    private static void Found(World world, Site site)
    {
        var kind = Table.Types[site.Type];
        // The record is stored first, as Occupation is handed only the world and the tile below.
        world.Set(new Wonder { Site = site }, site.Tile.Id);
        Occupation.SetStatus(world, site.Tile, isProtected: true, TimeSpan.FromHours(kind.SealedHours));
        // A wonder may start in the hands of a lord: the leader of the first alliance with members
        // that is named in Houses, if his castle stands in the same kingdom. Without Houses or a
        // match it starts with its guards alone.
        var holder = world
            .PeekAll<Alliance>()
            .Where(alliance => kind.Houses?.Contains(alliance.Acronym) == true && alliance.MemberIds.Count > 0)
            .Select(world.LeaderOf)
            .FirstOrDefault(leader => leader.IsLord && leader.Castle.KingdomId == site.Tile.KingdomId);
        if (holder is not null)
            Occupation.HandOver(world, site.Tile, holder.Id, holder.AllianceId);
    }

    // The client keeps what an update leaves out, so what can end is always sent.
    private static void Show(MapView view, Site site, TileRecord record)
    {
        var wonder = view.World.WonderAt(site.Tile);
        var (holder, alliance) = (
            view.World.FindSummary(wonder.HolderId),
            view.World.Peek<Alliance>(wonder.AllianceId)
        );
        record.Body.Merge(
            new
            {
                status = wonder.IsProtected ? "protected" : "contested",
                expireAt = wonder.ChangesAt,
                kingId = wonder.HolderId,
                name = holder?.Name ?? "",
                holder?.AvatarId,
                kingX = holder?.Castle.InKingdom.X,
                kingY = holder?.Castle.InKingdom.Y,
                kingK = holder?.Castle.KingdomId,
                wonder.AllianceId,
                allianceAcronym = alliance?.Acronym,
                allianceName = alliance?.Name ?? "",
            }
        );
    }

    /// <summary>What a player held stays with the alliance that he has left, as long as that has members.</summary>
    private static void PassOn(Player player, AllianceLeft left)
    {
        var world = player.World;
        // An alliance without members has no heir, and then holder and alliance both become 0,
        // which frees the wonder.
        var heir = left.Alliance.MemberIds.Count > 0 ? world.LeaderOf(left.Alliance) : null;
        foreach (var wonder in world.PeekAll<Wonder>().FindAll(wonder => wonder.HolderId == player.Id))
            Occupation.HandOver(world, wonder.Site.Tile, heir?.Id ?? 0, heir is null ? 0 : left.Alliance.Id);
    }

    /// <summary>
    /// Counts the guards and all marches that hold the tile. Guards of 600 and holders of 400 call
    /// for 1500, and an army of exactly that is enough.
    /// </summary>
    private static double PowerToTake(World world, Wonder wonder) =>
        LordsOdds * (world.GuardsOf(wonder).Power + world.Holders(wonder.Site.Tile).Sum(march => march.Troops.Power));

    private static void GoConquering(Player lord)
    {
        var (world, army) = (lord.World, lord.Detach());
        // Of the wonders in his profile's kingdom that are not immune to him and that his army can
        // take, he picks the nearest to his castle. MinBy gives null when none is left, and he
        // stays at home.
        var prize = (
            from site in Land.WondersOf(Kingdom.Find(lord.Profile.KingdomId)!)
            let wonder = world.WonderAt(site.Tile)
            where wonder.Immunity(world.Summary(lord.Id)) is null && PowerToTake(world, wonder) <= army.Power
            select site
        ).MinBy(site => site.Tile.DistanceTo(lord.Profile.Castle));
        if (prize is not null)
            lord.SendMarch(MarchType.Attack, prize.Tile, army);
    }

    private sealed class Goal : RallyGoal
    {
        public override BattleTarget Kind => BattleTarget.Wonder;

        public override int HolderOf(World world, Site site) => world.WonderAt(site.Tile).HolderId;

        public override long RoomForDefenders(World world, Site site) => Table.GarrisonRoom;

        /// <summary>
        /// Null means that nothing stands in the way, as in GoConquering.
        /// </summary>
        public override string? Hindrance(Player caller, Site site) =>
            caller.World.WonderAt(site.Tile).Immunity(caller.World.Summary(caller.Id));

        /// <summary>
        /// Only troops at home count here, against the same threshold as for a lone attack.
        /// </summary>
        public override bool Tempts(Player lord, Site site) =>
            lord.Get<Army>().Home.Power >= PowerToTake(lord.World, lord.World.WonderAt(site.Tile));
    }

    private sealed class Spying : Scouting
    {
        protected override string? Hindrance(Expedition expedition) => Conquest.Immunity(expedition);
    }
}
