/*
 * Ties a player's VIP standing to the rest of the server: the timer that ends it, the daily
 * points, the level table in the client's config and the bonuses. Whether VIP is active rests on
 * ExpireAt, which Vip.Activate sets together with the timer and the timer's handler clears. Points
 * raise the level even while VIP is off.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Store;

public sealed class VipArea : Area
{
    private static VipTable Table => VipTable.Instance;

    public override void Register(Registry on)
    {
        on.Timer(Vip.Timer, (player, _) => player.Get<Vip>().ExpireAt = null);
        on.Event<DayBegan>(RewardLoyalty);
        on.Mirror("onRefreshVip", player => player.Get<Vip>(), atLogIn: false);
    }

    public override void Configure(JsonObject config) =>
        config["vipLevels"] = Wire.ToJson(
            Enumerable.Range(1, Table.MaxLevel).ToDictionary(level => level, DescribeLevel)
        );

    public override void Populate(Player player, Seed seed)
    {
        var vip = player.Get<Vip>();
        // Set before Activate, which reads the level to decide whether the second builder is
        // lengthened too.
        vip.Level = seed.Pick(1, 4, Table.MaxLevel);
        vip.Points = seed.Pick(0, 350, 0);
        if (seed == Seed.Maxed)
            Vip.Activate(player, TimeSpan.FromDays(30));
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state["vip"] = Wire.ToJson(player.Get<Vip>());

    public override IEnumerable<KeyValuePair<BonusType, int>> Bonuses(Player player) =>
        player.Get<Vip>() is { ExpireAt: not null } vip ? LevelBonus.Totals(Table.Bonuses, vip.Level) : [];

    public override void BeforeCommit(Player player)
    {
        if (player.Get<Vip>() is { ExpireAt: { } end } vip && vip.Level >= Table.BuilderLevel)
            Builders.KeepUntil(player, Builders.SecondSlot, end);
    }

    private static void RewardLoyalty(Player player, DayBegan day)
    {
        var vip = player.Get<Vip>();
        vip.DaysInARow = day.DaysInARow;
        // Day 1 earns 40 points and day 5 earns 120; from day 9 on the cap of 200 holds.
        Vip.Earn(player, Math.Min(200, 20 + 20 * day.DaysInARow));
    }

    /// <summary>
    /// Privileges maps each name to the level from which it holds: those reached are merged in as
    /// true, and the others are left out.
    /// </summary>
    private static object DescribeLevel(int level) =>
        new
        {
            pointsNeeded = Table.PointsNeeded.At(level),
            benefits = Wire.ToJson(
                    new
                    {
                        bonuses = LevelBonus.Totals(Table.Bonuses, level).ToDictionary(),
                        freeSpeedUp = Table.FreeSpeedUpMinutes.At(level),
                        builder = level >= Table.BuilderLevel ? new { slot = Builders.SecondSlot } : null,
                    }
                )
                .AsObject()
                .Merge(Table.Privileges.Where(from => from.Value <= level).ToDictionary(from => from.Key, _ => true)),
        };
}
