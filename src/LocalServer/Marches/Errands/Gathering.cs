/*
 * Sends troops to a resource field to harvest it, or to fight whoever holds it first. Begin checks
 * the target, Arrive chooses between working, fighting and turning back, and Conclude settles a
 * battle. Work stores a Harvest on the march and starts the timer that ends it; Boost and Resume
 * replace that Harvest and restart the timer. Finish runs when the march leaves its errand and
 * turns the time worked into cargo. Until then the land still holds the field's whole amount, so
 * readers of it must subtract what has been gathered.
 */
using Zund.LocalServer.Battles;
using Zund.LocalServer.Map;
using Zund.LocalServer.Reports;
using Zund.LocalServer.Royale;

namespace Zund.LocalServer.Marches;

/// <summary>Works a field, after driving off the strangers who are on it.</summary>
public sealed class Gathering : Errand
{
    private const int FieldTypes = 7;
    /// <summary>
    /// How many times the holders' power a gatherer needs before he fights. Against holders of
    /// 1,000 together, 1,999 yields and 2,000 attacks.
    /// </summary>
    private const int SafeOdds = 2;

    /// <summary>
    /// Counted from the end of the work: Work adds it to the harvest's duration, Finish uses it
    /// alone. Arena fields get null instead.
    /// </summary>
    private static readonly TimeSpan Regrowth = TimeSpan.FromHours(12);

    /// <summary>
    /// Keyed by field type, for the bonus that RateOn adds to the general one. A type missing here
    /// falls back to the enum's default value.
    /// </summary>
    private static readonly Dictionary<int, BonusType> Bonuses = new()
    {
        [(int)ResourceType.Stone] = BonusType.StoneGathering,
        [(int)ResourceType.Wood] = BonusType.WoodGathering,
        [(int)ResourceType.Iron] = BonusType.IronGathering,
        [(int)ResourceType.Food] = BonusType.FoodGathering,
        [(int)ResourceType.Silver] = BonusType.SilverGathering,
        [Site.GoldField] = BonusType.GoldGatheringSpeed,
    };

    private static MarchTable Table => MarchTable.Instance;

    public override void Begin(Expedition expedition)
    {
        var holder = expedition.World.Holders(expedition.March.Target).FirstOrDefault();
        if (expedition.March.Type == MarchType.Gather)
        {
            // A gatherer may only set out for a free field, though one may find it held on
            // arrival; any other type needs a holder to attack.
            Require(holder is null, "ServerPlaceTaken");
            return;
        }
        Require(holder is not null, "ServerNoSuchTarget");
        Require(expedition.IsFoeOf(holder.OwnerId), "ServerTargetIsAlly");
        Require(IsAttackable(expedition.Site!), "ServerFieldIsSafe");
        // Comes last, so that a march refused above does not cost its owner his peace shield.
        expedition.BreakPeace("attack");
    }

    public override void Arrive(Expedition expedition)
    {
        var (world, field) = (expedition.World, expedition.Site!);
        var holders = world.Holders(field.Tile);
        // Who only came to gather picks no quarrel that he could lose, and a lord none at all, except in the arena.
        var couldLose = expedition.March.Troops.Power < SafeOdds * holders.Sum(holder => holder.Troops.Power);
        var yields =
            expedition.March.Type == MarchType.Gather && (expedition.Owner.IsLord || couldLose) && !IsInArena(field);
        // Judged afresh, since holders may have come or gone during the ride.
        if (holders.Count == 0)
            Work(expedition);
        else if (expedition.IsFoeOf(holders[0].OwnerId) && IsAttackable(field) && !yields)
            Fighting.Begin(expedition, BattleTarget.Gathering, holders[0].Id, world.Open(holders));
        else
            TurnBack(expedition);
    }

    public override void Conclude(Aftermath aftermath)
    {
        aftermath.FileReports(aftermath.Describe());
        if (aftermath.IsVictory)
        {
            // The losers must leave before the winner works: going home runs Finish, which takes
            // their harvest off the field. If they had 300 of 1,000 and can carry it, Work then
            // finds 700, or no field at all if they had emptied it.
            aftermath.Defenders.ForEach(defender => defender.GoHome());
            Work(aftermath.Attackers[0]);
        }
        else
        {
            base.Conclude(aftermath);
            aftermath.Defenders.ForEach(Resume);
        }
    }

    /// <summary>
    /// Maps each type to its attackable levels, leaving the others out. With a threshold of 3 and a
    /// top level of 5, each type lists 3, 4 and 5.
    /// </summary>
    internal static object DescribeAttackable() =>
        Enumerable
            .Range(1, FieldTypes)
            .ToDictionary(
                type => type,
                _ =>
                    Enumerable
                        .Range(1, LandTable.Instance.Kinds[SiteKind.Field].MaxLevel)
                        .Where(level => level >= Table.AttackableFromLevel)
                        .ToDictionary(level => level, _ => true)
            );

    internal static void Show(MapView view, Site field, TileRecord record)
    {
        // Only a holder who is harvesting changes the record; otherwise it stays as it came.
        if (view.World.Holders(field.Tile) is not [{ Harvest: { } harvest } march, ..])
            return;
        var owner = view.World.Summary(march.OwnerId);
        record.Kind = "gathering";
        record.Body.Merge(
            new
            {
                march.Id,
                resourceType = field.Type,
                resourceLevel = field.Level,
                gatheringSpeed = harvest.PaceFrom(view.World.Present),
                amountLeft = field.Amount - harvest.AmountAt(view.World.Present),
                userId = owner.Id,
                userName = owner.Name,
                userAllianceId = owner.AllianceId,
                userAllianceAcronym = view.World.AcronymOf(owner) ?? "",
                owner.WatchtowerLevel,
                troops = owner.Id == view.ViewerId ? march.Troops : null,
            }
        );
    }

    /// <summary>Moves what has been gathered so far from the field into the packs. A beaten army carries none.</summary>
    internal static void Finish(Expedition expedition)
    {
        var (march, land, harvest) = (expedition.March, expedition.World.Land, expedition.March.Harvest!);
        var field = harvest.Field;
        // Whichever is less: what the time worked has yielded, or what the surviving troops can
        // carry.
        var amount = Math.Min(harvest.AmountAt(expedition.World.Now), RoomIn(expedition));
        if (amount == 0)
            return;
        if (field.Type == Site.GoldField)
            march.Gold += amount;
        else if (Enum.IsDefined((ResourceType)field.Type))
            march.Cargo[(ResourceType)field.Type] = march.Cargo.GetValueOrDefault((ResourceType)field.Type) + amount;
        // Reckoned from the field as it was when work began. Taking 400 of 1,000 puts 600 back,
        // and taking all 1,000 removes the field.
        if (amount < field.Amount)
            land.Put(field with { Amount = field.Amount - amount }, IsInArena(field) ? null : Regrowth);
        else
            land.Remove(field.Tile);
        expedition.Owner.Raise(new FieldGathered(march, field, amount));
    }

    /// <summary>Lets a boost that has begun meanwhile serve the work under way. One that ends takes nothing back.</summary>
    internal static void Boost(Expedition expedition)
    {
        var (now, harvest) = (expedition.World.Now, expedition.March.Harvest!);
        // Taking the higher of old and new for both rate and goal keeps an ended boost from
        // slowing the work or shrinking its goal.
        var rate = Math.Max(harvest.Rate, RateOn(harvest.Field, expedition));
        var goal = Math.Max(harvest.Goal, GoalOn(harvest.Field, expedition));
        if (rate == harvest.Rate && goal == harvest.Goal)
            return;
        // As if it had worked at the new pace for just as long as what it has gathered takes.
        var started = now - (now - harvest.StartedAt) * (harvest.Rate / rate);
        // After 60 seconds at 2 a second it has 120. At 3 a second the start moves to 40 seconds
        // ago, which gives 120 again, so the change of pace neither adds nor loses anything.
        expedition.March.Harvest = harvest = new(harvest.Field, started, rate, goal)
        {
            LoadFactor = Math.Max(harvest.LoadFactor, expedition.LoadFactor),
        };
        // The timer wants the time left from now, not the whole duration. Stay does not wind up
        // the errand as GoHome does, so Finish does not run and the work goes on.
        expedition.Stay(MarchPhase.Gathering, until: started + harvest.Duration - now);
    }

    /// <summary>For an army that finds its field gone or taken. A report without a tile says so.</summary>
    internal static void TurnBack(Expedition expedition)
    {
        expedition.Owner.FileReport("gather", new { });
        expedition.GoHome();
    }

    internal static void Report(Player player, March march, Site field)
    {
        // Gold is kept apart from the cargo, so it is added under the gold field's own type
        // number.
        var resources = march.Cargo.ToDictionary(cargo => (int)cargo.Key, cargo => cargo.Value);
        if (march.Gold > 0)
            resources[Site.GoldField] = march.Gold;
        if (resources.Count + march.Items.Count == 0)
            return;
        var place = field.Tile.InKingdom;
        player.FileReport(
            "gather",
            new
            {
                fromTile = new
                {
                    resourceType = field.Type,
                    resourceLevel = field.Level,
                    location = new
                    {
                        place.X,
                        place.Y,
                        k = field.Tile.KingdomId,
                    },
                },
                resources,
                items = march.Items.Count > 0
                    ? march.Items.Select(item => new { id = item.Key, amount = item.Value })
                    : null,
            }
        );
    }

    private static void Work(Expedition expedition)
    {
        var field = expedition.Site;
        // Zero means that the field is gone or empty, or that the packs cannot take a single unit;
        // the army then goes home without a harvest.
        var goal = field is null ? 0 : GoalOn(field, expedition);
        if (field is null || goal == 0)
        {
            expedition.GoHome();
            return;
        }
        var harvest = new Harvest(field, expedition.World.Now, RateOn(field, expedition), goal)
        {
            LoadFactor = expedition.LoadFactor,
        };
        (expedition.March.Harvest, expedition.March.Type) = (harvest, MarchType.Gather);
        // Put back as it is, so that a half-used field does not regrow under the army.
        expedition.World.Land.Put(field, IsInArena(field) ? null : harvest.Duration + Regrowth);
        // When this runs out the march goes home, and Finish loads the packs on the way out. An
        // attacker who won is a plain gatherer from here on, as his type was changed above.
        expedition.Stay(MarchPhase.Gathering, until: harvest.Duration);
    }

    /// <summary>Goes on after a fight. Those who are left may carry less, and go home once their packs are full.</summary>
    private static void Resume(Expedition expedition)
    {
        var (now, before) = (expedition.World.Now, expedition.March.Harvest!);
        // The packs are not loaded until Finish, so the room is compared with the whole goal and
        // not with what is still to be gathered.
        var harvest = before with { Goal = Math.Min(before.Goal, RoomIn(expedition)) };
        // Compared by value: if the goal still fits, nothing has changed and the timer already
        // running stays right.
        if (harvest == before)
            return;
        expedition.March.Harvest = harvest;
        // With 400 gathered of 1,000, room for 600 means staying for 200 more, while room for 300
        // means going home with 300. An army with nobody left has no room and goes home too.
        if (harvest.AmountAt(now) < harvest.Goal)
            expedition.Stay(MarchPhase.Gathering, until: harvest.StartedAt + harvest.Duration - now);
        else
            expedition.GoHome();
    }

    /// <summary>What its packs can still take of the field that it works.</summary>
    private static long RoomIn(Expedition expedition)
    {
        // The better of the load factors at the start and now, so that a load boost which ends
        // during the work does not cost goods already gathered.
        var harvest = expedition.March.Harvest!;
        return expedition.FreeLoadAt(Math.Max(harvest.LoadFactor, expedition.LoadFactor)) / WeightOf(harvest.Field);
    }

    /// <summary>
    /// In units of the resource, not in weight, and rounded down to whole units.
    /// </summary>
    private static long GoalOn(Site field, Expedition expedition) =>
        Math.Min(field.Amount, expedition.FreeLoad / WeightOf(field));

    /// <summary>For each second.</summary>
    private static double RateOn(Site field, Expedition expedition)
    {
        // Both bonuses add up before they multiply: 20 and 30 percent give 1.5, not 1.56.
        var factor = expedition.Factor(BonusType.Gathering, Bonuses.GetValueOrDefault(field.Type));
        var rate = IsInArena(field) ? ArenaTable.Instance.Loot.Rate : Table.GatherRate.Exact(field.Level);
        // A heavier resource comes in more slowly by its weight: 10 a second with a factor of 1.5
        // is 15 at weight 1, but 3 at weight 5.
        return rate * factor / WeightOf(field);
    }

    /// <summary>
    /// FreeLoadAt weighs the gold already carried by the same table value, so the two must agree.
    /// </summary>
    private static int WeightOf(Site field) => field.Type == Site.GoldField ? Table.GoldWeight : 1;

    private static bool IsInArena(Site field) => field.Tile.KingdomId == Kingdom.Arena.Id;

    private static bool IsAttackable(Site field) => field.Level >= Table.AttackableFromLevel || IsInArena(field);
}
