/*
 * Takes the bench to the reports tab, then opens a made-up battle report directly, so no real one
 * has to be in the mail.
 */
namespace Zund.Bench;

internal sealed class ReportsTour : Tour
{
    /// <summary>
    /// Parsed only when the stop runs, so a mistake in this JSON shows up there and not when Own is
    /// read.
    /// </summary>
    private const string Battle = """
        { "type": "attack", "read": true, "details": { "targetType": "Player", "winner": "attacker",
          "battleAt": { "x": 700, "y": 400 },
          "attacker": { "name": "Leofric", "initialTroopsAmount": 900, "hero": { "level": 9 } },
          "defender": { "name": "Aldric", "initialTroopsAmount": 700, "troopsLostAmount": 400 } } }
        """;

    protected override Stop[][] Own =>
        [
            [
                Tap("Mail"),
                Tap("ReportsTab"),
                new(
                    "Battle report",
                    () => Manager.uiScripts.uiReportDetails.Show(Report.Create(JsonNode.Parse(Battle))!)
                ),
            ],
        ];
}
