/*
 * Tells the result of an arena match in one localised text, with the figures set in bold. Show
 * passes each figure as a named argument, through Bold as it stands or through Figure to format it
 * first. The label is created with the module and not in Build, so Show does not depend on Build
 * having run.
 */
namespace tovo.Reports;

public sealed class ArenaResultReportDetails : ReportModule
{
    private readonly Label resultLabel = Theme.Body().Do(label => label.Style = label.Style with { LineHeight = 1.3f });

    /// <summary>
    /// The names must match the placeholders of the localised text; a figure under another name
    /// would not reach its place.
    /// </summary>
    public void Show(ArenaClosedReport report) =>
        resultLabel.Text = Localization.Get(
            "ArenaMatchResultsReportText",
            ("POSITION", Bold(report.PlayerPosition.amount)),
            ("NR_PLAYERS", Bold(ArenaHelper.Instance.ArenaMaxPlayerCount)),
            ("POSITION_POINTS", Figure(report.PlayerPosition.points)),
            ("NR_ELIMINATED_PLAYERS", Bold(report.EliminateOpponent.amount)),
            ("NR_ELIMINATED_PLAYERS_POINTS", Figure(report.EliminateOpponent.points)),
            ("NR_KILLED_TROOPS", Figure(report.KillTroops.amount)),
            ("NR_KILLED_TROOPS_POINTS", Figure(report.KillTroops.points)),
            ("CAPACITY_GATHERED_LOOTTILES", Figure(report.GatherResources.amount)),
            ("CAPACITY_GATHERED_LOOTTILES_POINTS", Figure(report.GatherResources.points)),
            ("MINUTES_SURVIVED", Bold(report.TimeSurvived.amount)),
            ("MINUTES_SURVIVED_POINTS", Figure(report.TimeSurvived.points))
        );

    protected override Node Build() => Notice(Emblem("icon_trophy"), resultLabel);

    private static string Bold(object value) => $"[b]{value}[/b]";

    /// <summary>
    /// Formats before it wraps, because FormatNumber needs the number and Bold returns text.
    /// </summary>
    private static string Figure(int value) => Bold(Utils.FormatNumber(value));
}
