using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.Bonuses;

/// <summary>Boost items, and the bonus totals that the client mirrors.</summary>
public sealed class BonusesArea : Area
{
    public override void Register(Registry on)
    {
        on.Timer(Boosts.TimerKind, Boosts.Ended);
        on.Mirror("onRefreshBonuses", Totals);
        foreach (var kind in BoostKind.All)
            on.ItemEffect(
                kind.Category,
                use => use.Player.StartBoost(kind, use.Item.Duration, use.Item.BonusValue),
                useless: kind.Bonus == BonusType.CommanderXp ? LordRules.BarToXp : null
            );
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state["boosts"] = Boosts.Describe(player.RunningBoosts());

    public override IEnumerable<KeyValuePair<BonusType, int>> Bonuses(Player player) =>
        from boost in player.RunningBoosts()
        where boost.Kind.Bonus != BonusType.None
        select KeyValuePair.Create(boost.Kind.Bonus, boost.Percent);

    // The client merges this into what it has, so a total that fell to 0 must be named; and it reads no signs.
    private static Dictionary<BonusType, int> Totals(Player player)
    {
        var totals = player.BonusTotals();
        return Enum.GetValues<BonusType>()
            .ToDictionary(type => type, type => Math.Max(0, totals.GetValueOrDefault(type)));
    }
}
