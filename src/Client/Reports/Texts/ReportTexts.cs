/*
 * Supplies the names, places, outcomes and times that report texts are put together from, so that
 * a row and its page word them alike. The methods keep no state: they read the report, the game's
 * wonder definitions and the current language at each call. Several build a translation key from a
 * field of the report, so a new value in such a field needs a translation under the matching key.
 * Some results carry colour tags in square brackets and are meant for labels that read them.
 */
using static Zund.Engine.Localization;

namespace tovo.Reports;

/// <summary>The phrases that a report's row and its page share.</summary>
public static class ReportTexts
{
    /// <summary>Empty for a wonder that the configuration lacks.</summary>
    public static string WonderName(WonderType type) =>
        Game.Instance.WonderDefinitions.Find(wonder => wonder._wonderType == type)?.GetLocalizedName() ?? "";

    /// <summary>
    /// Outside a kingdom the position is read as an arena coordinate, and the arena's title goes
    /// before it.
    /// </summary>
    public static string Place(Vector2 position, bool inKingdom = true) =>
        inKingdom
            ? KingdomsHandler.GetDisplayCoordinatesWithKingdomString(position)
            : $"{Get("ArenaTitle")} {KingdomsHandler.GetArenaDisplayCoordinates(position)}";

    /// <summary>White words and a place in the colour of a link, for a dark panel.</summary>
    public static string WithPlace(string words, string place) => $"[FFFFFF]{words}[-]\n[00ffe4]{place}[-]";

    /// <summary>
    /// Any result other than Win or Draw reads as a defeat.
    /// </summary>
    public static string Outcome(BattleResult result) =>
        Get(
            result switch
            {
                BattleResult.Win => "Victory",
                BattleResult.Draw => "Draw",
                _ => "Defeat",
            }
        );

    /// <summary>The coloured word in a fight's row; empty for other kinds.</summary>
    public static string StatusOf(Report report) =>
        report switch
        {
            BattleReport battle => Status(battle.IsWinner),
            FortReport { IsWinner: true } or MonsterReport { HasWon: true } => Status(BattleResult.Win),
            FortReport or MonsterReport => Status(BattleResult.Lose),
            _ => "",
        };

    /// <summary>
    /// A wonder's name replaces only an empty user name, and only in a kingdom; a wonder held by a
    /// player goes by that player's name.
    /// </summary>
    public static string TargetOf(ScoutReport report, bool inKingdom) =>
        inKingdom && report is { TargetType: ReportTargetType.Wonder, ScoutedUserName: "" }
            ? WonderName(report.WonderType)
            : report.ScoutedUserName;

    /// <summary>
    /// The id completes the key: a SupplyId of 12 looks up "SupplyItem12".
    /// </summary>
    public static string NameOf(SupplyExpirationReport report) => Get($"SupplyItem{report.SupplyId}");

    public static string NameOf(UnlockedAllianceResearchReport report) =>
        Get($"AllianceResearch{Bonuses.GetAllianceResearchTypeTranslationString(report.type)}Title");

    /// <summary>Its blanks and its dash do not break a line.</summary>
    public static string TimeOf(Report report) =>
        $"{Utils.FormatTimeToUniversalFromString(report.Timestamp)} GMT".Replace(' ', '\u00A0').Replace('-', '\u2011');

    /// <summary>
    /// A duration of 59 gets the text that mentions no shield length, while 60 already gets the one
    /// with the length and the time of the report.
    /// </summary>
    public static string DescriptionOf(ShieldExpirationReport report) =>
        report.ShieldDuration < 60
            ? Get("ShieldDeactivatedReportDescriptionNoShieldType")
            : Get(
                "ShieldDeactivatedReportDescription",
                ("TIME", Utils.FormatTimeFriendly(report.ShieldDuration).InSentence()),
                ("TIMESTAMP", TimeOf(report))
            );

    public static string ReasonOf(ShieldExpirationReport report)
    {
        // The reason's first letter is raised to fit the key, so "attack" would look up
        // "ShieldDeactivatedReportReasonAttack". The placeholders are filled by hand below, and a
        // text without them passes through unchanged.
        var text = Get("ShieldDeactivatedReportReason" + Utils.UppercaseFirst(report.ReasonType));
        if (report.NewShield)
            text = text.Replace("{TIME}", Utils.FormatTimeFriendly(report.NewShieldDuration).InSentence());
        // Capitalised last, because the sentence may begin with the name just put in.
        return Utils.UppercaseFirst(
            text.Replace("{PLAYER_NAME}", report.HasAttacked ? report.DefenderName : WonderName(report.WonderType))
        );
    }

    private static string Status(BattleResult result)
    {
        // The fallback matches that of Outcome, so red always goes with the word for defeat. A
        // draw becomes the tag [FFA500], the word in capitals and the closing [-].
        var colour = result switch
        {
            BattleResult.Win => "76FF00",
            BattleResult.Draw => "FFA500",
            _ => "FF2F2F",
        };
        return $"[{colour}]{Outcome(result).ToLocalUpper()}[-]";
    }
}
