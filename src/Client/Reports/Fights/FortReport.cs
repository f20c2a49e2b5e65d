/*
 * Reads a rally against a monster fort out of the report's details. It is told from the attacker's
 * side, so a win means that the attacker won.
 */
namespace tovo.Reports;

/// <summary>A rally against a monster fort.</summary>
public sealed class FortReport(JsonNode? report) : Report(report)
{
    public JsonNode? BattleCoordinates => Details.GetValue("battleAt");
    public bool isDefinedKingdom => KingdomsHandler.IsKingdomDefined(BattleCoordinates.AsGridPosition());
    public string Winner => Details.Text("winner");
    public bool IsWinner => Winner == "attacker";
    public int PowerLost => Attacker.Int("powerLost");
    public int FortLevel => Details.GetValue("defender").Int("level");
    public int InitialTroopsAmount => Attacker.Int("initialTroopsAmount");
    public int TroopsInjuredAmount => Attacker.Int("troopsInjuredAmount");
    public int TroopsKilledAmount => Attacker.Int("troopsKilledAmount");
    /// <summary>
    /// Takes off the injured and not the killed: 500 troops with 120 injured leave 380.
    /// </summary>
    public int TroopsRemaining => InitialTroopsAmount - TroopsInjuredAmount;
    /// <summary>
    /// Built on first access and then kept, so all readers share one dictionary.
    /// </summary>
    public Dictionary<uint, RallyMemberReport> AttackerMembers => field ??= Attacker.Participants("");
    public SpecialEventType EventType => Details.Season();

    private JsonNode? Attacker => Details.GetValue("attacker");
}
