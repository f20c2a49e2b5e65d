namespace tovo.Reports;

/// <summary>The player's score when an arena match has ended for him.</summary>
public sealed class ArenaClosedReport(JsonNode? report) : Report(report)
{
    public int TotalPoints => Details.Int("points");
    public ScoringValue GatherResources => Score("1");
    public ScoringValue KillTroops => Score("2");
    public ScoringValue TimeSurvived => Score("3");
    public ScoringValue PlayerPosition => Score("4");
    public ScoringValue EliminateOpponent => Score("5");

    /// <summary>"lava", "eliminated", "leave" or "finish".</summary>
    public string ReasonEnd => Details.GetValue("options").Text("reason");

    private ScoringValue Score(string kind)
    {
        var action = Details.GetValue("actions").GetValue(kind);
        return new(action.Int("amount"), action.Int("points"));
    }
}

/// <summary>What was achieved in one way of scoring, and the points for it.</summary>
public readonly record struct ScoringValue(int amount, int points);
