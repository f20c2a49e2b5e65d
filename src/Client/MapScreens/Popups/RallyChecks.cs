namespace tovo.MapScreens;

/// <summary>What a popup asks before it lets the player call a rally.</summary>
public static class RallyChecks
{
    private const int HighestLevelSpared = 14;

    private static User Me => Game.Instance.User;

    /// <summary>Whether the rally may be called; if not, the player has been told why.</summary>
    /// <param name="castle">Null for a fort or a wonder.</param>
    /// <param name="takenTerm">What to say when the alliance has a rally against the target already.</param>
    public static bool CheckRallyButtonStatus(
        long targetID,
        CastleCacheResource? castle = null,
        string takenTerm = "OneRallyPerPlayerPerAllianceMessage"
    )
    {
        if (Refusal(targetID, castle, takenTerm) is not var (title, text))
            return true;
        UINotification.Instance.ShowFailure(text, title);
        return false;
    }

    public static bool CheckTargetForAllianceRally(long targetID) =>
        Game.Instance.Rallies.Values.Any(rally =>
            rally.Owner?.AllianceId == Me.AllianceId && rally.Target?.ID == targetID
        );

    private static (string Title, string Text)? Refusal(long targetID, CastleCacheResource? castle, string takenTerm)
    {
        if (!Game.Instance.hasHallOfWarBuilding)
            return ("RallyPointNoBuildingTitle", "RallyPointNoBuildingMessage");
        if (!Me.IsInAlliance)
            return ("RallyJoinAlliancePopUpTitle", "RallyJoinAlliancePopUpMessage");
        if (castle is { Level: <= HighestLevelSpared, AllianceID: <= 0 })
            return ("RallyTargetNoAllianceTitle", "RallyTargetNoAllianceMessage");
        if (Game.Instance.Rallies.ContainsKey((uint)Me.Id))
            return ("OneRallyPerPlayerTitle", "OneRallyPerPlayerMessage");
        if (CheckTargetForAllianceRally(targetID))
            return ("OneRallyPerPlayerPerAllianceTitle", takenTerm);
        return castle is { HasShield: true }
            ? ("CantAttackUserHasShieldTitle", "CantAttackUserHasShieldDescription")
            : null;
    }
}
