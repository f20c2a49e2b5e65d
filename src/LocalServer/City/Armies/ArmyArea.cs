/*
 * Publishes a player's troops to the client, fills the armies of a new world from the seed, and
 * counts the troops at home towards his power.
 */
namespace Zund.LocalServer.City;

public sealed class ArmyArea : Area
{
    public override void Register(Registry on)
    {
        on.Mirror("onRefreshTroops", player => new { troops = player.Get<Army>().Home });
        on.Mirror("onRefreshTroopsInjured", player => new { troopsInjured = player.Get<Army>().Wounded });
    }

    public override void Configure(JsonObject config) =>
        config["troops"] = Wire.ToJson(TroopTable.All.Where(TroopTable.IsInUse));

    public override void Populate(Player player, Seed seed)
    {
        var army = player.Get<Army>();
        foreach (
            var troop in TroopTable.All.Where(troop => troop.Tier <= seed.Pick(1, 2, TroopTable.HighestTrainedTier))
        )
        {
            // Fewer of the later types and tiers, as in an army that grew by play.
            var share = troop.Tier + (int)troop.Type;
            // Whole-number division: with a share of 4, a pick of 6,000 gives 1,500. A result of 0
            // leaves no entry in the set.
            army.Home.Add(troop, seed.Pick(troop.Type == TroopType.Infantry ? 40 : 0, 6_000, 600_000) / share);
            army.Wounded.Add(troop, seed.Pick(0, 300, 6_000) / share);
        }
    }

    /// <summary>
    /// The wounded add nothing until they are back in Home.
    /// </summary>
    public override long Power(Player player) => player.Get<Army>().Home.Power;
}
