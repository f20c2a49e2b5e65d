/*
 * Lets lords take part in research in two ways. While they act, their deeds send the same requests
 * as a player's client, so the checks in AllianceResearchArea hold for them too; only stocking
 * goes straight to Levy. For the time that nobody watched, CatchUp reckons their gifts from the
 * days gone by and applies them directly to Studies and Warehouse. LordsCountedAt in Studies links
 * the two: it marks the time up to which gifts are counted, and both ways move it forward.
 */
namespace Zund.LocalServer.Alliances;

/// <summary>Lords who donate, stock the warehouse and, as officers, choose and start their alliance's research.</summary>
public sealed class StudiousLords : Area
{
    // What a lord brings home from a field, for each level of his castle.
    private const int HaulPerLevel = 4000;

    private static AllianceResearchTable Table => AllianceResearchTable.Instance;

    // The lords' donations are counted before a newcomer is sent the state of the research.
    public override int Order => -1;

    public override void Register(Registry on)
    {
        on.LordDeed("donate", TimeSpan.FromSeconds(40), Lords.Allies, (lord, _) => Donate(lord));
        on.LordDeed("stockWarehouse", TimeSpan.FromMinutes(3), Lords.Allies, (lord, _) => Stock(lord));
        on.LordDeed("startResearch", TimeSpan.FromMinutes(2), Officers, (lord, _) => Start(lord));
        on.LordDeed("recommendResearch", TimeSpan.FromMinutes(2), Officers, (lord, _) => Recommend(lord));
        on.Event<AllianceJoined>(Welcome);
    }

    public override void LoggedIn(Player player)
    {
        if (player.World.LordsAct && player.PeekAlliance() is { } alliance)
            CatchUp(player.World, alliance);
    }

    /// <summary>Counts in one go what the lords have given while no human of their alliance was there to see it.</summary>
    public static void CatchUp(World world, Alliance alliance)
    {
        // An alliance without lords returns early, which also keeps MaxBy below from finding
        // nobody.
        var lords = world.MembersOf(alliance).FindAll(member => member.IsLord);
        if (lords.Count == 0)
            return;
        var (studies, warehouse) = (world.Change<Studies>(alliance), world.Change<Warehouse>(alliance));
        // If the lords were never counted, the span starts when the profile of the most powerful
        // one was created.
        var since = studies.LordsCountedAt ?? world.GetPlayer(lords.MaxBy(lord => lord.Power)!.Id).Profile.CreatedAt;
        // These are days summed over all lords: 4 lords over 12 hours make 2. A start that lies in
        // the future counts as 0.
        var days = lords.Count * Math.Max(0, (world.Now - since).TotalDays);
        // Moving the mark keeps the next catch-up from counting the same span again.
        studies.LordsCountedAt = world.Now;
        EnrollDonors(world, alliance);
        foreach (var type in Enum.GetValues<ResourceType>())
            warehouse.Add(type, (long)(days * Table.LordsStockPerDay));

        // Only whole donations count. With 2 days, 120 points per day and 50 points per donation,
        // 240 / 50 gives 4 donations, which bring 200 points and 4 times the loyalty.
        var donations = (long)(days * Table.LordsPointsPerDay / Table.Donation.ResearchPoints);
        warehouse.Loyalty += donations * Table.Donation.LoyaltyPoints;
        Study(
            studies,
            donations * Table.Donation.ResearchPoints,
            mayComplete: lords.Exists(lord => lord.AllianceRank >= Membership.OfficerRank)
        );
    }

    /// <summary>Enters what lords give unseen into the ranking of the donors.</summary>
    public static void EnrollDonors(World world, Alliance alliance)
    {
        var roll = world.Get<DonorRoll>(alliance.Id);
        foreach (var lord in world.MembersOf(alliance).Where(member => member.IsLord))
        {
            // Without a known joining date the default lies far in the past, so the lord is
            // credited from the start of the day and week.
            var joinedAt = world.PeekPlayer<Membership>(lord.Id)?.JoinedAt ?? default;
            // Some are more generous than others.
            roll.Expect(lord.Id, joinedAt, world.Now, Table.LordsPointsPerDay * (5 + lord.Id % 11) / 10.0);
        }
    }

    /// <summary>
    /// Spreads the points over one favourite after another. If 300 are missing and 500 are given,
    /// 300 fill the first and 200 go to the next. The loop ends because a favourite always lacks at
    /// least one point. With an officer among the lords a filled level is completed at once,
    /// without timer or cost; otherwise it stays full and is no longer a favourite.
    /// </summary>
    private static void Study(Studies studies, long points, bool mayComplete)
    {
        while (points > 0 && Favourite(studies) is { } type)
        {
            var given = Math.Min(points, studies.MissingPoints(type));
            studies.AddPoints(type, given);
            points -= given;
            if (mayComplete && studies.IsFunded(type))
                studies.CompleteLevel(type);
        }
    }

    private static void Welcome(Player newcomer, AllianceJoined joined)
    {
        var world = newcomer.World;
        // A new alliance starts its count now. Without this mark, the first catch-up would reach
        // back to the creation of a lord's profile.
        if (joined.IsFounder)
            world.Get<Studies>(joined.Alliance.Id).LordsCountedAt = world.Now;
        else if (world.LordsAct && !newcomer.IsLord)
            CatchUp(world, joined.Alliance);
    }

    private static bool Officers(PlayerSummary lord, PlayerSummary human) =>
        Lords.Allies(lord, human) && lord.AllianceRank >= Membership.OfficerRank;

    /// <summary>The recommended research, or else the one that is nearest to its points.</summary>
    private static int? Favourite(Studies studies) =>
        Table
            .Researches.Keys.Where(studies.TakesDonations)
            .OrderBy(type => (type != studies.Recommended, studies.MissingPoints(type)))
            .Select(type => (int?)type)
            .FirstOrDefault();

    private static Studies StudiesOf(Player lord) => lord.World.Get<Studies>(lord.OwnAlliance().Id);

    private static void Donate(Player lord)
    {
        var studies = StudiesOf(lord);
        // The mark moves even if no research takes donations, so time in which the lords act is
        // not counted again by CatchUp.
        studies.LordsCountedAt = lord.Now;
        if (Favourite(studies) is { } type)
            lord.Ask(AllianceResearchArea.DonateRoute, new { type, level = studies.NextLevel(type) });
    }

    private static void Stock(Player lord)
    {
        var warehouse = lord.World.Get<Warehouse>(lord.OwnAlliance().Id);
        // A resource that the warehouse has never held counts as 0 and so comes first.
        var scarcest = Enum.GetValues<ResourceType>().MinBy(type => warehouse.Stock.GetValueOrDefault(type));
        // Levy passes on only the warehouse's percentage: a castle of level 10 hauls 40000, of
        // which 5 percent would be 2000.
        AllianceResearchArea.Levy(lord, (int)scarcest, HaulPerLevel * lord.World.Summary(lord.Id).CastleLevel);
    }

    private static void Start(Player lord)
    {
        var (world, id, studies) = (lord.World, lord.OwnAlliance().Id, StudiesOf(lord));
        // Only a research with full points whose cost the warehouse holds is ready. The
        // recommended one sorts first, because false comes before true.
        var ready =
            from type in studies.Researches.Keys
            let level = studies.NextLevel(type)
            where studies.IsFunded(type) && world.Get<Warehouse>(id).Holds(AllianceResearchTable.Of(type).CostOf(level))
            orderby type != studies.Recommended
            select new { type, level };
        // An alliance researches one thing at a time, so nothing is asked for while its timer
        // runs.
        if (world.Timers.Find(AllianceResearchArea.Timer, id) is null && ready.FirstOrDefault() is { } subject)
            lord.Ask(AllianceResearchArea.StartRoute, subject);
    }

    // A human who leads has the say.
    private static void Recommend(Player lord)
    {
        // Favourite keeps returning the recommended research as long as it takes donations, so a
        // new one is asked for only when the old one is full or there is none.
        var studies = StudiesOf(lord);
        if (
            lord.World.LeaderOf(lord.OwnAlliance()).IsLord
            && Favourite(studies) is { } type
            && type != studies.Recommended
        )
            lord.Ask(AllianceResearchArea.RecommendRoute, new { type });
    }
}
