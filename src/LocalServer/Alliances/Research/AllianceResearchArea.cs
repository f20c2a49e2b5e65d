/*
 * Runs an alliance's research from donation to finished level. A donation adds points to the level
 * in work in Studies. Once those points are full, an officer's start request pays the cost out of
 * the Warehouse and sets a world timer, and Finish raises the level when that timer ends. Studies,
 * Warehouse, DonorRoll and the timer are all found under the alliance's id, while a player's
 * chances and gold price live in his own Donor. Fields that members gather add to the Warehouse
 * through Levy, and disbanding clears the timer, Studies and Warehouse.
 */
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Alliances;

/// <summary>Donating to an alliance's research and starting it, the warehouse that pays for it, and its bonuses.</summary>
public sealed class AllianceResearchArea : Area
{
    internal const string DonateRoute = "city.allianceHandler.donateToResearch";
    internal const string StartRoute = "city.allianceHandler.startResearch";
    internal const string RecommendRoute = "city.allianceHandler.setAsRecommended";

    /// <summary>A world timer, under the alliance's id.</summary>
    public const string Timer = "allianceResearch";

    /// <summary>
    /// What the timer carries: Start stores it as the timer's details, and Finish gets it back from
    /// there.
    /// </summary>
    private sealed record Subject(int Type, int Level);

    private static AllianceResearchTable Table => AllianceResearchTable.Instance;

    public override void Register(Registry on)
    {
        on.Route(DonateRoute, Donate);
        on.Route(StartRoute, Start);
        on.Route(RecommendRoute, Recommend);
        // The timer's id is the alliance's id, because Start passes alliance.Id when it sets the
        // timer.
        on.WorldTimer(Timer, (world, timer) => Finish(world, (int)timer.Id, timer.Details.To<Subject>()));
        on.Mirror("onRefreshAllianceStorage", DescribeStorage, atLogIn: false);
        on.Mirror("onRefreshAllianceResearch", player => Shared<Studies>(player).Describe(), atLogIn: false);
        on.Event<FieldGathered>((gatherer, gathered) => Levy(gatherer, gathered.Field.Type, gathered.Amount));
        on.Event<AllianceJoined>((newcomer, _) => PushState(newcomer));
        on.WorldEvent<AllianceDisbanded>((world, gone) => Forget(world, gone.AllianceId));
    }

    public override void Configure(JsonObject config) =>
        config.Merge(
            new
            {
                allianceResearches = Table.Researches.ToDictionary(rules => rules.Key, rules => rules.Value.Describe()),
                allianceDonation = new
                {
                    Table.StoragePercent,
                    maxChancesPerDay = Table.Donation.MaxChances,
                    gold = new { amount = Table.Donation.Gold, increaseBy = Table.Donation.GoldIncrease },
                    defaultRewards = new { Table.Donation.ResearchPoints, Table.Donation.LoyaltyPoints },
                    defaultStorageCapacity = Table.Capacity.ToDictionary(
                        room => $"{room.Key}".ToLowerInvariant(),
                        room => room.Value
                    ),
                    criticalChances = Table.Donation.Criticals,
                },
            }
        );

    /// <summary>
    /// A player without an alliance gets nothing here, which also keeps DescribeState from looking
    /// up the timer of an alliance that is null.
    /// </summary>
    public override void DescribeInitialState(Player player, JsonObject state)
    {
        if (player.Get<Membership>().IsMember())
            state.Merge(DescribeStorage(player)).Merge(new { allianceResearch = DescribeState(player) });
    }

    /// <summary>
    /// Each research gives its step once per completed level, so a step of 2 at level 3 yields 6.
    /// Entries at level 0 exist as soon as a research has points or is recommended, and they are
    /// left out.
    /// </summary>
    public override IEnumerable<KeyValuePair<BonusType, int>> AllianceBonuses(World world, int allianceId) =>
        from research in world.Peek<Studies>(allianceId)?.Researches ?? []
        where research.Value.Level > 0
        let rules = AllianceResearchTable.Of(research.Key)
        select KeyValuePair.Create(rules.Bonus, rules.Step * research.Value.Level);

    /// <summary>Replaces his client's donation state, running research and progress.</summary>
    internal static void PushState(Player member) => member.Push("onResetAllianceResearch", DescribeState(member));

    /// <summary>Gives the warehouse its share of what a member has gathered, at no cost to him.</summary>
    internal static void Levy(Player gatherer, int fieldType, long amount)
    {
        // Without an alliance, or with a field whose type is no ResourceType, nothing is added.
        // The division drops the fraction: at 5 percent, 130 gathered gives 650 / 100 = 6.
        if (gatherer.PeekAlliance() is { } alliance && Enum.IsDefined((ResourceType)fieldType))
            gatherer
                .World.Change<Warehouse>(alliance)
                .Add((ResourceType)fieldType, amount * Table.StoragePercent / 100);
    }

    /// <summary>
    /// Falls back to an empty T that is not put into the world, so describing an alliance that has
    /// no such state yet leaves the world unchanged.
    /// </summary>
    private static T Shared<T>(Player member)
        where T : class, new() => member.World.Peek<T>(member.Get<Membership>().AllianceId ?? 0) ?? new();

    private static object DescribeStorage(Player player) =>
        new { allianceResources = Shared<Warehouse>(player).Describe() };

    /// <summary>
    /// The member must be in an alliance, since the timer is looked up under its id.
    /// </summary>
    private static object DescribeState(Player member)
    {
        // A fresh Donor serves for a player who has never donated: its RestedAt lies far in the
        // past, which gives full chances, and its count of gold donations is 0.
        var (world, donor) = (member.World, member.Peek<Donor>() ?? new());
        return new
        {
            todayDonated = new
            {
                researchPoints = Shared<DonorRoll>(member).Day.GetValueOrDefault(member.Id),
                goldAmount = donor.GoldPrice(world.Present),
                chance = donor.DescribeChances(world.Present),
            },
            allianceResearchTimer = world.Timers.Find(Timer, member.PeekAlliance()!.Id)?.Describe(member),
            allianceResearches = Shared<Studies>(member).Describe(),
        };
    }

    /// <summary>Refuses all but the level in work of an open research.</summary>
    private static Subject Named(Request request, Studies studies)
    {
        // The client must name the level too, so a request made for a level that has since been
        // completed is refused. With 3 levels complete, only level 4 passes.
        var subject = new Subject(request.Int("type"), request.Int("level"));
        Require(
            studies.IsOpen(subject.Type) && subject.Level == studies.NextLevel(subject.Type),
            "ServerResearchNotOpen"
        );
        return subject;
    }

    private static object Donate(Request request)
    {
        var (world, player, alliance) = (request.World, request.Player, request.Player.OwnAlliance());
        var (studies, warehouse) = (world.Change<Studies>(alliance), world.Change<Warehouse>(alliance));
        var (subject, donor) = (Named(request, studies), player.Get<Donor>());
        // Named has already made sure that the research is open, so this refuses only a level
        // whose points are full. That includes one being researched, as its points stay full until
        // the timer ends.
        Require(studies.TakesDonations(subject.Type), "ServerResearchFunded");
        if (request.Flag("spendGold"))
        {
            // The price is read before the donation is counted. With a base of 20 and an increase
            // of 10, the day's first costs 20 and its second 30. Gold adds nothing to the
            // warehouse's stock and uses up no chance.
            player.Wallet.SpendGold(donor.GoldPrice(player.Now));
            donor.CountGoldDonation(player.Now);
        }
        else
        {
            // The level in work sets the amount. All of it leaves the donor's wallet, even if the
            // warehouse is too full to keep it.
            var (resource, amount) = (AllianceResearchTable.Of(subject.Type).Resource, Table.Donated.At(subject.Level));
            donor.SpendChance(player.Now);
            player.Wallet.Spend(resource, amount);
            warehouse.Add(resource, amount);
        }

        // A critical multiplies the research points but not the loyalty. The roll is credited with
        // all the points, while Studies takes only what the level still lacks: with 30 missing, a
        // donation of 50 adds 30 to the research and 50 to the donor's ranking.
        var crit = DrawCritical(world.Random);
        var points = Table.Donation.ResearchPoints * crit;
        studies.AddPoints(subject.Type, points);
        world.Get<DonorRoll>(alliance.Id).Add(player, points);
        warehouse.Loyalty += Table.Donation.LoyaltyPoints;
        // The loyalty is credited twice, to the alliance's warehouse and to the member's own
        // points.
        player.Get<Membership>().Points += Table.Donation.LoyaltyPoints;
        player.Raise(new ResearchDonated(points));
        return new
        {
            chance = donor.DescribeChances(player.Now),
            goldAmount = donor.GoldPrice(player.Now),
            crit,
        };
    }

    private static int DrawCritical(Random random)
    {
        // Each entry takes its share of the numbers 0 to 99 in turn. With 20 percent for 2 and 10
        // percent for 5, a roll of 25 becomes 5 after the first entry and -5 after the second, so
        // it returns 5. Rolls from 30 up pass all entries and return 1.
        var roll = random.Next(100);
        foreach (var (percent, multiplier) in Table.Donation.Criticals)
        {
            if ((roll -= percent) < 0)
                return multiplier;
        }
        return 1;
    }

    private static void Start(Request request)
    {
        var (world, alliance) = (request.World, request.Player.OwnAlliance(Membership.OfficerRank));
        var studies = world.Change<Studies>(alliance);
        var subject = Named(request, studies);
        var rules = AllianceResearchTable.Of(subject.Type);
        // This checks only the donated points. Whether the stock and loyalty suffice is checked by
        // the warehouse's Spend, which refuses unless it holds the whole cost.
        Require(studies.IsFunded(subject.Type), "ServerResearchNotFunded");
        var timer = world.Timers.Start(Timer, rules.TimeFor(subject.Level), subject, alliance.Id);
        world.Change<Warehouse>(alliance).Spend(rules.CostOf(subject.Level));
        // A funded research takes no more donations, so recommending it further would point
        // members at something they cannot give to.
        if (studies.Recommended == subject.Type)
            studies.Recommended = null;
        foreach (var human in world.HumansOf(alliance))
            human.Push("onStartUnlockAllianceResearch", new { allianceResearchTimer = timer.Describe(human) });
    }

    private static void Recommend(Request request)
    {
        var studies = request.World.Change<Studies>(request.Player.OwnAlliance(Membership.OfficerRank));
        // Unlike a donation, a recommendation names no level. The research must be open and still
        // lack points.
        Require(studies.TakesDonations(request.Int("type")), "ServerResearchNotOpen");
        studies.Recommend(request.Int("type"));
    }

    /// <summary>
    /// Relies on the alliance still existing, which Forget ensures by cancelling the timer on
    /// disbanding. CompleteLevel also sets the points back to 0 for the next level.
    /// </summary>
    private static void Finish(World world, int allianceId, Subject subject)
    {
        var alliance = world.Peek<Alliance>(allianceId)!;
        world.Change<Studies>(alliance).CompleteLevel(subject.Type);
        foreach (var human in world.HumansOf(alliance))
            human.FileReport("unlockedAllianceResearch", new Dictionary<int, int> { [subject.Type] = subject.Level });
    }

    private static void Forget(World world, int allianceId)
    {
        world.Timers.Cancel(Timer, allianceId);
        world.Remove<Studies>(allianceId);
        world.Remove<Warehouse>(allianceId);
    }
}
