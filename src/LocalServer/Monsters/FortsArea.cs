/*
 * Makes forts a target for rallies, with Goal setting the cost and the lords' interest and
 * FortAssault fighting the battle. It also tells the client the stamina cost and, for each fort
 * level, the rewards and the recommended troops.
 */
using Zund.LocalServer.Battles;
using Zund.LocalServer.City;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Monsters;

/// <summary>The monsters' forts, which only a rally can attack.</summary>
public sealed class FortsArea : Area
{
    /// <summary>The troops that the client recommends, over the fort's own.</summary>
    private const double SafeOdds = 1.6;

    private static MonsterTable Table => MonsterTable.Instance;

    public override void Register(Registry on) => on.Rally(SiteKind.Fort, new Goal(), new FortAssault());

    public override void Configure(JsonObject config) =>
        config.Merge(
            new
            {
                rallyFortStaminaCost = Table.FortStamina,
                forts = Table.Forts.ToDictionary(fort => fort.Key, fort => Describe(fort.Value)),
            }
        );

    /// <summary>
    /// The cast drops the fraction: a fort of 1,001 guards recommends 1,601 troops.
    /// </summary>
    private static object Describe(MonsterTable.Fort fort) =>
        new
        {
            rewards = fort.Rewards.Keys,
            recommendedTroops = new { fort.Tier, amount = (int)(fort.Size * SafeOdds) },
            fort.AllianceGift,
        };

    /// <summary>It costs stamina, and nobody's shield.</summary>
    private sealed class Goal : RallyGoal
    {
        public override BattleTarget Kind => BattleTarget.Fort;

        public override void Enlist(Expedition member, Site site) => member.PayStamina(Table.FortStamina);

        /// <summary>
        /// Compares power, not head counts: guards with a power of 10,000 tempt a lord whose troops
        /// at home have 16,000 or more.
        /// </summary>
        public override bool Tempts(Player lord, Site site) =>
            lord.Get<Army>().Home.Power >= Table.GuardsOf(site.Level).Power * SafeOdds;
    }
}
