/*
 * Builds texts from localized terms and formatted values, so that screens word times, places and
 * opponents alike.
 */
namespace tovo.Events;

/// <summary>The wording that several event screens share.</summary>
internal static class EventTexts
{
    /// <summary>
    /// Rounds down to whole seconds, so 59.9 seconds left count as 59.
    /// </summary>
    public static string Time(TimeSpan left) => Utils.FormatTime((float)Math.Floor(left.TotalSeconds));

    /// <summary>Such as "Starts in 01:30:00".</summary>
    public static string Countdown((string Term, TimeSpan Left) countdown) =>
        $"{Localization.Get(countdown.Term)} {Time(countdown.Left)}";

    public static string PlaceRewards(string rank) => $"#{rank} {Localization.Get("PlaceRewards")}";

    /// <summary>
    /// Takes real kingdom ids and turns them into display ids here, so callers must not convert
    /// them first.
    /// </summary>
    public static string Combatants(int firstRealKingdom, int secondRealKingdom) =>
        Localization.Get(
            "KvkCombatants",
            ("KINGDOM_A_NUMBER", KingdomsHandler.GetDisplayKingdomId(firstRealKingdom)),
            ("KINGDOM_B_NUMBER", KingdomsHandler.GetDisplayKingdomId(secondRealKingdom))
        );

    /// <summary>
    /// Returns the term, not its translation, so the caller still has to localize it; None and
    /// unlisted kinds give null.
    /// </summary>
    public static string? TitleTermOf(GameEvent.EventType kind) =>
        kind switch
        {
            GameEvent.EventType.UserEvent => "PlayerEventButton",
            GameEvent.EventType.AllianceEvent => "AllianceEventTitle",
            GameEvent.EventType.KVKEvent => "KvkEventTitle",
            GameEvent.EventType.BattleRoyaleEvent => "ArenaEventTitle",
            _ => null,
        };
}
