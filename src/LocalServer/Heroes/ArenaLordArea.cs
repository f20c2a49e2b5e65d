namespace Zund.LocalServer.Heroes;

/// <summary>The battle-royale lord's skills. What he wears is the gear's business.</summary>
public sealed class ArenaLordArea : Area
{
    private static HeroTable Table => HeroTable.Instance;

    public override void Register(Registry on)
    {
        on.Route(
            "city.arenaHandler.useHeroSkillPoints",
            request => SkillTree.Spend(request.Player.Get<ArenaLord>().Skills, request, Table.ArenaSkillPoints)
        );

        on.ItemEffect("resetHeroSkills", use => SkillTree.Reset(use.Player.Get<ArenaLord>().Skills, use), arena: true);
        on.Mirror("onRefreshArenaHero", Describe, atLogIn: false, onlyIfChanged: "skills");
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state
            .Section("arenaHero")
            .Merge(Describe(player))
            .Merge(new { lastPreset = player.Get<ArenaLord>().PresetSlots });

    // While commanders lead, the client reads no lord from its initial state, but he leads in the arena even then.
    public override void LoggedIn(Player player)
    {
        if (player.World.CommandersLead())
            player.Push("onRefreshArenaHero", new { Table.Arena.Level, player.Get<ArenaLord>().Status });
    }

    private static object Describe(Player player)
    {
        var lord = player.Get<ArenaLord>();
        return new
        {
            Table.Arena.Level,
            sp = lord.FreeSkillPoints,
            lord.Skills,
            lord.Status,
        };
    }
}
