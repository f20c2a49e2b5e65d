using Zund.LocalServer.Heroes;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;
using ServerHero = Zund.LocalServer.Heroes.Hero;

namespace Zund.Harness;

internal sealed class LordLedger : Ledger
{
    public override Entries OfClient()
    {
        var lords = Client.HeroHandler;
        Entries entries = new() { ["stamina"] = $"{lords.Stamina?.AmountAt(lords.Stamina.UpdatedAt)}" };
        if (Client.MultipleHeroesEnabled)
            return entries;
        entries["lord"] = $"{(lords.Hero.Level, lords.Hero.CurrentLevelXP, lords.Hero.AvailableSkillPoints)}";
        entries["lord's skills"] = Describe(lords.Hero.SkillsCurrentLevel);
        entries["arena lord's points"] = $"{lords.ArenaHero.AvailableSkillPoints}";
        entries["arena lord's skills"] = Describe(lords.ArenaHero.SkillsCurrentLevel);
        return entries;
    }

    public override Entries OfServer(Player player)
    {
        var (lord, arenaLord) = (player.Get<ServerHero>(), player.Get<ArenaLord>());
        Entries entries = new() { ["stamina"] = $"{lord.Stamina}" };
        if (player.World.CommandersLead())
            return entries;
        entries["lord"] = $"{(lord.Level, lord.Xp, lord.FreeSkillPoints)}";
        entries["lord's skills"] = Describe(lord.Skills);
        entries["arena lord's points"] = $"{arenaLord.FreeSkillPoints}";
        entries["arena lord's skills"] = Describe(arenaLord.Skills);
        return entries;
    }

    private static string Describe(IEnumerable<KeyValuePair<int, int>> map) =>
        string.Concat(map.Where(entry => entry.Value != 0).OrderBy(entry => entry.Key));
}
