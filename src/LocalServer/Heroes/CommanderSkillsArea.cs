/*
 * Registers a route that spends skill points and an item effect that clears a commander's skills.
 * Both go through Change, which finds the commander that the request names, applies the given
 * action to it and then pushes the commander to the player.
 */
namespace Zund.LocalServer.Heroes;

/// <summary>Spending and resetting a commander's skill points.</summary>
public sealed class CommanderSkillsArea : Area
{
    public override void Register(Registry on)
    {
        on.Route(
            "city.commanderHandler.useHeroSkillPoints",
            request =>
                Change(
                    request.Player,
                    request,
                    commander =>
                        SkillTree.Spend(commander.Skills, request, HeroTable.Instance.SkillPointsAt(commander.Level))
                )
        );
        // Emptying the skills gives all points back, because Commander.Sp is worked out from what
        // Skills holds.
        on.ItemEffect(
            "resetCommanderSkills",
            use => Change(use.Player, use.Request, commander => commander.Skills.Clear())
        );
    }

    private static void Change(Player player, Fields order, Action<Commanders.Commander> change)
    {
        var id = order.Int("commanderId");
        var commander = player.Get<Commanders>().Recruited.Find(c => c.Id == id) ?? throw Refuse(InvalidRequest);
        change(commander);
        player.Push("onRefreshCommander", commander);
    }
}
