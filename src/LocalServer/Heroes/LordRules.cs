using Zund.LocalServer.Bonuses;

namespace Zund.LocalServer.Heroes;

/// <summary>What other areas ask of the lord, and do to him.</summary>
public static class LordRules
{
    public static bool CommandersLead(this World world) => LeadersOf(world.Loop.Config) == Leaders.Commanders;

    /// <summary>Whether the lord's bonuses count: not while he is captured, nor while commanders take his place.</summary>
    public static bool HasFreeLord(this Player player) =>
        player.Get<Hero>().Status != "captured" && !player.World.CommandersLead();

    /// <summary>From his skills, equipment and supplies, in percent.</summary>
    public static IEnumerable<KeyValuePair<BonusType, float>> LordBonuses(this Player player) =>
        player.World.Areas.Where(area => area.BonusesNeedTheLord).SelectMany(area => area.ClientAddedBonuses(player));

    /// <summary>Gives experience that was earned, raised by the player's boosts, and returns what the leader gained.</summary>
    public static long GrantXp(this Player player, long xp)
    {
        var boosted = player.BoostedXp(xp);
        if (player.World.CommandersLead())
            return player.Get<Commanders>().AddXp(boosted);
        if (player.BarToXp() != null)
            return 0;
        player.Get<Hero>().AddXp(boosted);
        return boosted;
    }

    /// <summary>Why more experience would be lost; null while the lord can still rise, or any of the commanders who lead.</summary>
    public static string? BarToXp(this Player player) =>
        (player.World.CommandersLead() ? player.Get<Commanders>().HaveHighestLevel : player.Get<Hero>().HasHighestLevel)
            ? "ServerHighestLevel"
            : null;

    /// <summary>Refuses when there is too little.</summary>
    public static void SpendStamina(this Player player, int amount) => player.GiveStamina(-amount);

    /// <summary>May lift the stamina above its capacity.</summary>
    public static void GiveStamina(this Player player, int amount) => player.Get<Hero>().AddStamina(amount, player.Now);

    internal static long BoostedXp(this Player player, long xp) =>
        xp + xp * (long)player.EffectiveBonus(BonusType.CommanderXp) / 100;

    internal static Leaders LeadersOf(JsonObject config) =>
        config["commandersFeature"]?.GetValue<bool>() == true ? Leaders.Commanders : Leaders.Lord;
}
