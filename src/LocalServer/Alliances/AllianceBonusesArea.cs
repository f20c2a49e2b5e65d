namespace Zund.LocalServer.Alliances;

/// <summary>The bonuses that all members of an alliance share, summed over <see cref="Area.AllianceBonuses"/>.</summary>
public sealed class AllianceBonusesArea : Area
{
    // The client reads its production anew only after it has these, so their mirror must come first.
    public override int Order => -1;

    public override void Register(Registry on) => on.Mirror("onRefreshAllianceBonuses", Describe, atLogIn: false);

    public override void DescribeInitialState(Player player, JsonObject state) => state.Merge(Describe(player));

    public override IEnumerable<KeyValuePair<BonusType, float>> ClientAddedBonuses(Player player) =>
        Totals(player).Select(total => KeyValuePair.Create(total.Key, (float)total.Value));

    public static SortedDictionary<BonusType, int> Totals(Player player)
    {
        SortedDictionary<BonusType, int> totals = [];
        if (player.Get<Membership>().AllianceId is not (> 0 and int id))
            return totals;
        foreach (var (type, value) in player.World.Areas.SelectMany(area => area.AllianceBonuses(player.World, id)))
            totals[type] = totals.GetValueOrDefault(type) + value;
        return totals;
    }

    // The client would list seconds and seats as percentages, and has no use for them.
    private static object Describe(Player player) =>
        new
        {
            allianceBonuses = Totals(player)
                .Where(total => total.Key is not (BonusType.AllianceHelp or BonusType.GreaterAlliance))
                .ToDictionary(),
        };
}
