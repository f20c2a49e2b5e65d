/*
 * Works out each rune's boost from the clock instead of storing it, and gives it to the march that
 * gathers the rune. Time is cut into generations of one Lifetime each, and BoostOf shifts a rune's
 * type by the generation's number. Show and Taking both ask BoostOf, so the map and the grant
 * follow one rule. As no site changes when a generation ends, a world timer marks the watched
 * runes as changed.
 */
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Map;

/// <summary>Runes, which give a boost to the first army that reaches them. Every few hours each holds another.</summary>
public sealed class RunesArea : Area
{
    private const string RenewalTimer = "runesRenewed";

    private sealed record Grade(int Percent, int Minutes);

    private sealed record RuneTable(int Hours, Dictionary<int, Grade> Levels);

    private static readonly RuneTable Table = Tables.Load<RuneTable>("runes");

    private static TimeSpan Lifetime => TimeSpan.FromHours(Table.Hours);
    /// <summary>
    /// The order of this array matters: BoostOf steps through it, so another order gives standing
    /// runes other boosts.
    /// </summary>
    private static int[] Types => LandTable.Instance.Kinds[SiteKind.Rune].Types!;

    public override void Register(Registry on)
    {
        on.Errand(MarchType.Gather, SiteKind.Rune, new Taking());
        on.TileRecord(SiteKind.Rune, Show);
        on.WorldTimer(RenewalTimer, (world, _) => AnnounceNewRunes(world));
    }

    /// <summary>
    /// Pairs each type with each level, since any rune type can come to hold any boost. Durations
    /// go out in seconds: 30 minutes become 1800.
    /// </summary>
    public override void Configure(JsonObject config) =>
        config["runes"] = Wire.ToJson(
            from type in Types
            from grade in Table.Levels
            select new
            {
                type,
                level = grade.Key,
                runeDuration = (int)Lifetime.TotalSeconds,
                bonusDuration = grade.Value.Minutes * 60,
            }
        );

    public override void Started(World world) => world.Timers.RepeatByTheClock(RenewalTimer, Lifetime);

    /// <summary>
    /// Counts whole lifetimes since the Unix epoch, dropping the fraction. With a lifetime of 6
    /// hours, 13 hours after the epoch is generation 2, which ends at hour 18.
    /// </summary>
    private static long Generation(DateTimeOffset time) => (long)((time - DateTimeOffset.UnixEpoch) / Lifetime);

    private static BoostKind BoostOf(Site rune, DateTimeOffset time)
    {
        // With three types, a rune whose type stands at index 2 has in generation 5 the type at (2
        // + 5) % 3 = 1. Runes of different types thus differ in every generation.
        var bonus = (BonusType)Types[(Array.IndexOf(Types, rune.Type) + Generation(time)) % Types.Length];
        return BoostKind.All.First(kind => kind.Bonus == bonus);
    }

    private static void Show(MapView view, Site rune, TileRecord record)
    {
        var (now, grade) = (view.World.Present, Table.Levels[rune.Level]);
        record.Body.Merge(
            new
            {
                bonus = BoostOf(rune, now).Bonus,
                bonusValue = grade.Percent,
                bonusDuration = grade.Minutes * 60,
                removeAt = DateTimeOffset.UnixEpoch + Lifetime * (Generation(now) + 1),
            }
        );
    }

    private static void AnnounceNewRunes(World world)
    {
        // Cells that no online player follows are left out. Their runes need no news, because Show
        // computes the boost afresh whenever a cell is sent.
        var watched = world.Online.SelectMany(viewer => world.Followed(viewer, Topic.Cells)).Distinct();
        foreach (var site in watched.SelectMany(id => world.Land.In(Cell.FromId(id))))
            if (site.Kind == SiteKind.Rune)
                world.Land.MarkChanged(site.Tile);
    }

    private sealed class Taking : Errand
    {
        public override void Begin(Expedition expedition) =>
            Require(!WouldEndABoost(expedition), "ServerRuneWouldEndBoost");

        public override void Arrive(Expedition expedition)
        {
            var (world, rune) = (expedition.World, expedition.Site!);
            // Asked again on arrival, because during the march the rune may have passed into
            // another generation, or the owner may have gained a boost.
            if (WouldEndABoost(expedition))
            {
                expedition.TurnBack("ServerRuneWouldEndBoost");
                return;
            }
            var (percent, minutes) = Table.Levels[rune.Level];
            expedition.Owner.GrantBoost(BoostOf(rune, world.Now), TimeSpan.FromMinutes(minutes), percent);
            world.Land.Remove(rune.Tile);
            expedition.GoHome();
        }

        // One that he has paid for is worth more than any rune's.
        private static bool WouldEndABoost(Expedition expedition)
        {
            // Blocks the same kind of boost as well as one that excludes the rune's, if the owner
            // has it now.
            var boost = BoostOf(expedition.Site!, expedition.World.Now);
            return BoostKind.All.Any(kind =>
                (kind == boost || kind.Excludes(boost)) && expedition.Owner.HasBoost(kind)
            );
        }
    }
}
