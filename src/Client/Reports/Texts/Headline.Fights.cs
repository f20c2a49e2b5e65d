/*
 * Words the headlines of scouting, battles, forts, monsters and the arena by choosing translation
 * keys from the report's fields and filling in names and places. Headline.Of reaches these methods
 * for a report's row, while OfScout and OfBattlePage are also open to other callers, who state
 * themselves whether the report belongs to a kingdom or to the arena. Both battle headlines end in
 * Attacked, which names the two sides, or in Clash, which speaks from the player's point of view.
 */
using System.Globalization;
using static Zund.Engine.Localization;

namespace tovo.Reports;

public readonly partial record struct Headline
{
    public static Headline OfScout(ScoutReport report, bool inKingdom)
    {
        // The prefix goes before both keys, so an antiscout report that the player sent himself
        // reads "AntiScoutScoutAt" and "AntiScoutHaveScouted". Each term therefore needs a
        // translation with the prefix and one without.
        var (prefix, target) = (report.IsAntiscout ? "AntiScout" : "", ReportTexts.TargetOf(report, inKingdom));
        var term =
            report.IScouted ? "HaveScouted"
            : report.TargetType == ReportTargetType.Gathering ? "TileHaveBeenScoutedReportTitle"
            : "HaveBeenScoutedReportTitle";
        // By id too: the player may have changed his name since.
        var isOwn = report.IWasScouted || target == Game.Instance.User.Name;
        // The second line names the other side: the scouter where the player or his own tile was
        // scouted, otherwise the target.
        return new(
            Phrase(prefix + "ScoutAt", ReportTexts.Place(report.ScoutCoordinates, inKingdom)),
            Get(prefix + term, ("PLAYER_NAME", isOwn ? report.ScouterUserName : target))
        );
    }

    /// <summary>A battle's own page names wonders and alliances where its row does not.</summary>
    public static Headline OfBattlePage(BattleReport report, bool inKingdom) =>
        new(
            Phrase(
                inKingdom && report.IsRallyReport ? "RallyMessageTitle" : "BattleAt",
                ReportTexts.Place(report.Position, inKingdom)
            ),
            inKingdom && report.TargetType == ReportTargetType.Wonder
                ? Attacked(report, ReportTexts.WonderName(report.WonderType))
                : Clash(report, report.Defender.FullName)
        );

    /// <summary>
    /// Heads the row of a battle. Unlike OfBattlePage it takes the kingdom flag from the report,
    /// and it calls the wonder at the centre by the general term "WonderName" instead of
    /// coordinates.
    /// </summary>
    private static Headline OfBattle(BattleReport report)
    {
        var (defender, inKingdom) = (report.Defender, report.isDefinedKingdom);
        var atCentre =
            KingdomsHandler.GetKingdomDisplayGridPosition(report.Position) == WarZone.GetCenterDisplayCoordinates();
        var place = inKingdom && atCentre ? Get("WonderName") : ReportTexts.Place(report.Position, inKingdom);
        // A defender without a name can be the wonder itself. The result is still empty if the
        // configuration lacks that wonder, or if the target is of another type.
        var name =
            defender.Name.Length == 0 && report.TargetType == ReportTargetType.Wonder
                ? ReportTexts.WonderName(report.WonderType)
                : defender.Name;
        // The fuller form of the name, used for rallies and gathering tiles; other battles pass
        // the plain name to Clash. For a nameless defender at the centre, target is the general
        // wonder term while name is that wonder's own name.
        var target =
            defender.Name.Length > 0 ? defender.FullName
            : atCentre ? Get("WonderName")
            : name;
        return report.IsRallyReport
            ? new(Phrase("RallyMessageTitle", place), Attacked(report, target))
            : new(
                Phrase("BattleAt", place),
                Clash(report, report.TargetType == ReportTargetType.Gathering ? target : name)
            );
    }

    private static string Attacked(BattleReport report, string target) =>
        Get("Attacked", ("ATTACKER", report.Attacker.FullName), ("DEFENDER", target));

    // The terms are named from the other side's point of view. Whoever only guards an ally was not attacked himself.
    private static string Clash(BattleReport report, string defender) =>
        report.IsDefending && report.Defender.Id != Game.Instance.User.Id
            ? Attacked(report, report.Defender.Name.Length > 0 ? report.Defender.FullName : defender)
            : Get(
                (report.IsDefending, report.TargetType) switch
                {
                    (true, ReportTargetType.Gathering) => "HaveAttackedGatheringReportSubTitle",
                    (true, _) => "HaveAttackedReportSubTitle",
                    (false, ReportTargetType.Gathering) => "HaveBeenAttackedGatheringReportSubTitle",
                    (false, _) => "HaveBeenAttackedReportSubTitle",
                },
                ("PLAYER_NAME", report.IsDefending ? report.Attacker.FullName : defender)
            );

    /// <summary>
    /// The season is a suffix on both keys: Chinese gives "MonsterRallyReportTitleChinese", and any
    /// event not listed gives the plain "MonsterRallyReportTitle". It follows the event running
    /// now, not one stored in the report, so an old row can change its wording.
    /// </summary>
    private static Headline OfFort(FortReport report)
    {
        var season = GameManager.Instance.SpecialEventType switch
        {
            SpecialEventType.Christmas => "Winter2018",
            SpecialEventType.Chinese => "Chinese",
            _ => "",
        };
        return new(
            Get($"MonsterRallyReportTitle{season}", ("LEVEL", report.FortLevel)),
            Get($"MonsterRallyReportSubtitle{season}")
        );
    }

    /// <summary>
    /// A first kill has one title whatever the event; only later kills take the event's suffix.
    /// </summary>
    private static Headline OfMonster(MonsterReport report) =>
        new(
            Get(
                report.IsFirstKill
                    ? "FirstKillMessageTitle"
                    : "MonsterReportTitle" + MonsterHandler.SuffixOf(report.SpecialEventType)
            ),
            Get("MonsterLevelTitlePopUp", ("MONSTER", report.MonsterName), ("LEVEL", report.MonsterLevel))
        );

    private static Headline OfArena(ArenaClosedReport report)
    {
        // A timestamp that yields no date falls back to the server's present time, so the row
        // still gets a time and a date. Both are shown in the device's time zone, the clock in a
        // fixed 24-hour form and the date in the form of the chosen language.
        var end = (Utils.GetDateValue(report.Timestamp) ?? Utils.ServerNow).ToLocalTime();
        return new(
            Get(
                "ArenaMatchResultsReportSubject",
                ("POSITION", report.PlayerPosition.amount),
                ("NR_PLAYERS", ArenaHelper.Instance.ArenaMaxPlayerCount),
                ("NR_POINTS", Utils.FormatNumber(report.TotalPoints))
            ),
            Get(
                "ArenaMatchResultsReportSubtitle",
                ("TIME", end.ToString("HH:mm", CultureInfo.InvariantCulture)),
                ("DATE", end.ToString(Localization.Info.ShortDate, Localization.Culture))
            )
        );
    }
}
