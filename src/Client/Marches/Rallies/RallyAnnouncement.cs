/*
 * Chooses the title and text of the toast by the side the rally is on and by what it is aimed at.
 * StoreRally asks for both when a rally is new to the client, and the names of targets come from
 * RallyLooks.
 */
namespace tovo.Marches;

/// <summary>Words the toast for a rally that has just been called.</summary>
public static class RallyAnnouncement
{
    public static string Title(Rally rally) =>
        Localization.Get(
            rally.IsOffensive ? "RallyStartedAgainstEnemyMessageTitle" : "RallyStartedAgainstAnAllyMessageTitle"
        );

    public static string Text(Rally rally, RallyTarget target)
    {
        // The name can be null for a wonder whose definition is not found. The text is then empty
        // and the title stands alone.
        if (rally.IsOffensive)
            return EnemyName(target) is { } enemy
                ? Localization.Get("RallyStartedAgainstEnemyMessage", ("ENEMY_NAME", enemy))
                : "";
        // A defensive rally is taken as aimed at the player if he has no alliance, or if the
        // target lies on his own grid position. Otherwise it concerns an ally or a wonder.
        if (Game.Instance.User is not { IsInAlliance: true } user || target.Coordinates == user.GridPosition)
            return Localization.Get("RallyStartedAgainstYouMessage");
        return target.Type == ReportTargetType.Wonder
            ? Localization.Get(
                "RallyStartedAgainstOwnedMiniWonderMessage",
                ("MINI_WONDER_NAME", RallyLooks.WonderName(target))
            )
            : Localization.Get("RallyStartedAgainstAnAllyMessage", ("PLAYER_NAME", RallyLooks.Tagged(target)));
    }

    private static string? EnemyName(RallyTarget target) =>
        target.Type switch
        {
            ReportTargetType.Fort => Localization.Get(
                "FortLevelTitlePopUp",
                ("FORT", SpecialEventHandler.GetMonsterFortName(GameManager.Instance.SpecialEventType)),
                ("LEVEL", target.TargetLevel)
            ),
            ReportTargetType.Wonder => RallyLooks.WonderName(target),
            _ => RallyLooks.Tagged(target),
        };
}
